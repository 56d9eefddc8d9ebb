/*
 * Builds the rows of the versus list from the matches and invitations in the list replies, and
 * answers what a row needs to show. VsMatches::Check() has to run before the conversion, which
 * indexes the per-side lists directly. The last chat message is not part of a row: it is read from
 * and written to the session in ClientState, found by session_id.
 */
#include "protocol/VersusListItemData.h"
#include "engine/Clock.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"
#include "protocol/VersusSessionData.h"
#include <cmath>

FIELDS(VsMatches, id, session_id, players, opponent, score, created_at, turn, turn_exp_at, current_round, question_index, vs_state,
    winner_side, updated_time, matchup_type, unseen_msg, mutes)
FIELDS(VsRequests, id, vs_type, created_at, opponent)

bool VersusListItemData::IsNewMatch() const
{
    // In round 1 the second side sees the match as new throughout, the first side only while it
    // has the turn.
    return round == 1 && (myPlayerIndex == 1 || is_my_turn);
}

int VersusListItemData::GetRemainingHours() const
{
    const double seconds = std::nearbyint(Clock::FromServer(double(exp_at)) - Clock::GetEpochTimeSec());
    // Part hours are cut off: 9000 seconds are 2.5 hours and give 2. A turn that has expired gives
    // 1, and the upper limit keeps the value within int.
    return int(std::clamp(seconds / 3600, 1.0, 1e6));
}

std::optional<VersusChatData> VersusListItemData::GetLastChatData() const
{
    const VersusSessionData* session = ClientState::Current().GetVersusSessionData(session_id);
    return session ? session->last_msg : std::nullopt;
}

void VersusListItemData::SetLastChatData(const VersusChatData* message) const
{
    // Changes the shared session, not the row, which is why the method can be const. A session
    // without a last message does not get one here.
    VersusSessionData* session = ClientState::Current().GetVersusSessionData(session_id);
    if (!message || !session || !session->last_msg)
        return;
    session->last_msg->data = message->data;
    session->last_msg->emote_pack = message->emote_pack;
    session->last_msg->type = message->type;
    session->last_msg->created_at = message->created_at;
    session->last_msg->from_id = message->from_id;
}

VersusListItemData VsMatches::ToVersusListItemData(VersusListItemType type) const
{
    // With fewer than two players the signed-in player counts as the first side. For players
    // {other, me} and score {2, 3}, isSecond is true and serves as index 1, so my_score is 3 and
    // opponent_score 2.
    const bool isSecond = players.size() == 2 && players[0] != ClientState::Current().GetMyUser().uid;
    VersusListItemData row;
    row.type = type;
    row.match_id = id;
    row.session_id = session_id;
    row.opponent = opponent;
    row.my_score = score[isSecond];
    row.opponent_score = score[!isSecond];
    row.created_time = created_at;
    row.is_my_turn = turn == int(isSecond);
    row.exp_at = turn_exp_at;
    row.myPlayerIndex = isSecond;
    row.round = current_round;
    row.players = players;
    row.updated_time = updated_time;
    row.winner_side = winner_side;
    row.matchup_type = matchup_type;
    row.unseen_msg = unseen_msg;
    row.mutes = mutes;
    return row;
}

void VsMatches::Check()
{
    winner_side = CheckSide(winner_side);
    // Short lists are filled up with 0 or false and long ones cut, so both sides can be indexed.
    score.resize(2);
    mutes.resize(2);
}

VersusListItemData VsRequests::ToVersusListItemData() const
{
    VersusListItemData row;
    row.type = VersusListItemType::INVITATION;
    row.req_id = id;
    row.opponent = opponent;
    row.created_time = created_at;
    return row;
}
