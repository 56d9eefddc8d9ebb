/*
 * Defines the messages by which a client finds an opponent, fetches matches, and leaves or resigns
 * them. Each struct passes itself to the WebSocketData template and declares Fields(), which names
 * the members that are exchanged. Requests are filled in by the caller; several responses can also
 * convert themselves to VersusListItemData, so that invitations and matches end up as the same
 * kind of row. Full matches travel as VersusMatchData, list entries as VsMatches or VsRequests.
 */
#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/VersusListItemData.h"

// Messages of one-to-one matches. Their questions are in VersusQuestionMessages.h, their chats in VersusChatMessages.h. Requests without
// content have no struct.

enum class VersusInviteRequestType { RANDOM, INVITE, SWIPE };
// The quoted text stands for the value in messages, so an enumerator can be renamed freely, but a
// changed text no longer matches what the other end sends or expects.
WIRE_STRINGS(VersusInviteRequestType,
    {RANDOM, "random"},
    {INVITE, "invite"},
    {SWIPE, "swipe"})

enum class VersusInviteStatus { NONE, ACCEPT, REJECT, CANCEL, TIMEOUT };
WIRE_STRINGS(VersusInviteStatus,
    {NONE, "none"},
    {ACCEPT, "accept"},
    {REJECT, "reject"},
    {CANCEL, "cancel"},
    {TIMEOUT, "timeout"})

enum class VersusGetActiveMatchValue { NONE, FINISHED, BETWEEN };
WIRE_STRINGS(VersusGetActiveMatchValue,
    {NONE, "none"},
    {FINISHED, "finished"},
    {BETWEEN, "between"})

// ---- Finding an opponent

// Asks for a match, or answers an invitation.
struct VersusMatchUpRequest : WebSocketData<VersusMatchUpRequest>
{
    // One struct serves two uses: a new request names its kind and, for an invitation, to_id; an
    // answer names the invitation by id and puts ACCEPT or REJECT in status.
    WireEnum<VersusInviteRequestType> req_type;
    WireEnum<VersusMatchType> vs_type;
    QString to_id;                                      // whom to invite
    int id = 0;                                         // the invitation that is answered
    WireEnum<VersusInviteStatus> status;                // the answer
    static const RecordFields& Fields();
};

// The type has to be read along with the status, because the same statuses can come with different
// kinds of request; IsInvitationAnswer() does this for invitations.
struct MatchUpResponse : WebSocketData<MatchUpResponse>
{
    WireEnum<VersusInviteRequestType> type;
    WireEnum<VersusInviteStatus> status;
    int energy = 0;                                     // the player's new balance

    bool IsInvitationAnswer() const;
    static const RecordFields& Fields();
};

// Comes with the error "has_active_match": the match that already runs, and with whom.
struct VersusMatchUpRequestErrorResponse : WebSocketData<VersusMatchUpRequestErrorResponse>
{
    int match_id = 0;
    QString to_id;
    static const RecordFields& Fields();
};

struct VersusGetMatchRequestsRequest : WebSocketData<VersusGetMatchRequestsRequest>
{
    // With these defaults an untouched request asks for one-to-one invitations, ten at the most.
    WireEnum<VersusInviteRequestType> req_type = VersusInviteRequestType::INVITE;
    WireEnum<VersusMatchType> vs_type = VersusMatchType::ONE_VS_ONE;
    int limit = 10;
    static const RecordFields& Fields();
};

struct VersusGetMatchRequestsResponse : WebSocketData<VersusGetMatchRequestsResponse>
{
    QList<VsRequests> list;
    // Gives one row for each request, in the order of the list; an empty list gives no rows.
    QList<VersusListItemData> GetVersusListItemDatas() const;
    static const RecordFields& Fields();
};

// Uses the same conversion as the entries of VersusGetMatchRequestsResponse, so an invitation
// looks alike whether it arrives alone or in a list.
struct VersusPlayerInvitedResponse : WebSocketData<VersusPlayerInvitedResponse>
{
    VsRequests request;
    VersusListItemData ToVersusListItemData() const { return request.ToVersusListItemData(); }
    static const RecordFields& Fields();
};

struct VersusOpponentFoundGameRepsonse : WebSocketData<VersusOpponentFoundGameRepsonse>
{
    Player opponent;
    int match_id = 0;
    // Copied to the row unchanged, so the order of the uids is kept.
    QStringList players;
    int session_id = 0;
    VersusListItemData ToVersusListItemData() const;
    static const RecordFields& Fields();
};

// ---- Matches

struct Start1v1MatchResponse : WebSocketData<Start1v1MatchResponse>
{
    VersusMatchData match;
    static const RecordFields& Fields();
};

struct VersusInviteMatchStartedResponse : WebSocketData<VersusInviteMatchStartedResponse>
{
    VsMatches match;
    // The type is fixed because the match has only just started; vs_state isn't looked at here,
    // unlike in VersusGetActiveMatchesResponse.
    VersusListItemData ToVersusListItemData() const { return match.ToVersusListItemData(VersusListItemType::ACTIVE_MATCH); }
    static const RecordFields& Fields();
};

struct VersusGetMatchRequest : WebSocketData<VersusGetMatchRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct VersusGetVersusMatchResponse : WebSocketData<VersusGetVersusMatchResponse>
{
    VersusMatchData match;
    static const RecordFields& Fields();
};

struct VersusGetActiveMathesRequest : WebSocketData<VersusGetActiveMathesRequest>
{
    WireEnum<VersusGetActiveMatchValue> type;           // if it isn't set, all matches are sent
    QString to_id;
    static const RecordFields& Fields();
};

// In spite of the name, finished matches can be among these, so GetVersusListItemDatas() decides
// the row type for each match from its state.
struct VersusGetActiveMatchesResponse : WebSocketData<VersusGetActiveMatchesResponse>
{
    QList<VsMatches> vs_matches;
    QList<VersusListItemData> GetVersusListItemDatas() const;
    static const RecordFields& Fields();
};

// Ends the live updates of a match.
struct VersusUnsubscribeMatchRequest : WebSocketData<VersusUnsubscribeMatchRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

// Brings the opponent along with the match id, so a match that was still waiting can be completed
// without fetching it again.
struct VersusPlayerJoinedResponse : WebSocketData<VersusPlayerJoinedResponse>
{
    int match_id = 0;
    Player opponent;
    static const RecordFields& Fields();
};

struct VersusOpponentLeftResponse : WebSocketData<VersusOpponentLeftResponse>
{
    int match_id = 0;
    static const RecordFields& Fields();
};

struct VersusResignGameRequest : WebSocketData<VersusResignGameRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

// Tells only which match it was; scores and trophies aren't part of this message.
struct VersusOpponentResignedResponse : WebSocketData<VersusOpponentResignedResponse>
{
    int match_id = 0;
    static const RecordFields& Fields();
};
