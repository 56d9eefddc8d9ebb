/*
 * Gives each match message its field list and turns replies about matches and invitations into
 * list rows. A member added to a message also needs its name in the FIELDS line here. Where a
 * reply holds whole records, they build their own rows; the opponent-found message holds none, so
 * its row is put together by hand.
 */
#include "protocol/VersusMessages.h"
#include "engine/Clock.h"

FIELDS(VersusMatchUpRequest, req_type, vs_type, to_id, id, status)
FIELDS(MatchUpResponse, type, status, energy)
FIELDS(VersusMatchUpRequestErrorResponse, match_id, to_id)
FIELDS(VersusGetMatchRequestsRequest, req_type, vs_type, limit)
FIELDS(VersusGetMatchRequestsResponse, list)
FIELDS(VersusPlayerInvitedResponse, request)
FIELDS(VersusOpponentFoundGameRepsonse, opponent, match_id, players, session_id)
FIELDS(Start1v1MatchResponse, match)
FIELDS(VersusInviteMatchStartedResponse, match)
FIELDS(VersusGetMatchRequest, id)
FIELDS(VersusGetVersusMatchResponse, match)
FIELDS(VersusGetActiveMathesRequest, type, to_id)
FIELDS(VersusGetActiveMatchesResponse, vs_matches)
FIELDS(VersusUnsubscribeMatchRequest, id)
FIELDS(VersusPlayerJoinedResponse, match_id, opponent)
FIELDS(VersusOpponentLeftResponse, match_id)
FIELDS(VersusResignGameRequest, id)
FIELDS(VersusOpponentResignedResponse, match_id)

bool MatchUpResponse::IsInvitationAnswer() const
{
    // Both parts count: INVITE with CANCEL or TIMEOUT gives false, and so does RANDOM with ACCEPT.
    return type == VersusInviteRequestType::INVITE && (status == VersusInviteStatus::ACCEPT || status == VersusInviteStatus::REJECT);
}

QList<VersusListItemData> VersusGetMatchRequestsResponse::GetVersusListItemDatas() const
{
    QList<VersusListItemData> rows;
    for (const VsRequests& request : list)
        rows.append(request.ToVersusListItemData());
    return rows;
}

QList<VersusListItemData> VersusGetActiveMatchesResponse::GetVersusListItemDatas() const
{
    QList<VersusListItemData> rows;
    // The reply can mix running and ended matches, so each state picks its row type: EXTRA_LIFE
    // still gives ACTIVE_MATCH, GAME_OVER gives FINISHED_MATCH.
    for (const VsMatches& match : vs_matches)
        rows.append(match.ToVersusListItemData(IsFinished(match.vs_state) ? VersusListItemType::FINISHED_MATCH : VersusListItemType::ACTIVE_MATCH));
    return rows;
}

VersusListItemData VersusOpponentFoundGameRepsonse::ToVersusListItemData() const
{
    VersusListItemData row;
    row.type = VersusListItemType::ACTIVE_MATCH;
    row.match_id = match_id;
    row.session_id = session_id;
    row.players = players;
    row.opponent = opponent.GetFriendData();
    // The message carries no time of its own, so the row is dated when it is converted.
    row.created_time = qint64(Clock::GetServerTime());
    return row;
}
