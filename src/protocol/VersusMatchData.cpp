/*
 * Works out how a one-to-one match stands for the signed-in player and the opponent, from nested
 * records: rounds hold questions, and questions hold entries of the players. Check() brings the
 * sides, the round number and the per-side lists into range, and the lookups build on that. Round
 * numbers and question counts start at 1, list indexes at 0. A lookup that finds nothing mostly
 * gives null, NONE or 0, so callers must expect these. The player's uid and the number of
 * questions in a round are read from ClientState at each call.
 */
#include "protocol/VersusMatchData.h"
#include "core/Extension.h"
#include "core/L.h"
#include "protocol/ClientState.h"
#include "protocol/Params.h"
#include "protocol/User.h"
#include "protocol/VersusListItemData.h"
#include <algorithm>

FIELDS(VersusGameEndPlayerData, uid, delta_xp, delta_coin, delta_trophy, score)
FIELDS(VersusGameEndSummary, end_type, players)
FIELDS(VersusMatchData, id, session_id, players, score, board, rounds, winner_side, vs_type, turn, vs_state, current_round, question_index,
    updated_at, created_at, turn_exp_at, opponent, inbox, matchup_type, unseen_msg, mutes, instants, game_over_data, end_type)

namespace {
QString MyUid() { return ClientState::Current().GetMyUser().uid; }
// At least 1, because the value is used as a divisor.
int RoundQuestionCount() { return std::clamp(ClientState::Current().GetParamsData().GetParams().v1_round_question_count, 1, 100); }

// A pointer to the element, or null if the index is out of range. It points into the list, so it
// must not be kept while the list changes.
template <class List>
auto At(List& list, qsizetype i) -> decltype(list.data())
{
    return i >= 0 && i < list.size() ? list.data() + i : nullptr;
}

// A player's index in the list is the player's side.
VersusPlayerSide FirstSide(const QStringList& players, auto test)
{
    const auto player = std::find_if(players.begin(), players.end(), test);
    return player == players.end() ? VersusPlayerSide::NONE : CheckSide(VersusPlayerSide(player - players.begin()));
}

// With isMe false, this finds the first entry that is not the signed-in player's.
const VersusGameEndPlayerData* FindPlayer(const VersusGameEndSummary& summary, bool isMe)
{
    return Extension::Find(summary.players, [&](const VersusGameEndPlayerData& player) { return (player.uid == MyUid()) == isMe; });
}
}

int VersusGameEndSummary::GetMyDeltaTrophy() const
{
    const VersusGameEndPlayerData* me = FindPlayer(*this, true);
    return me ? me->delta_trophy : 0;
}

int VersusGameEndSummary::GetMyDeltaCoin() const
{
    const VersusGameEndPlayerData* me = FindPlayer(*this, true);
    return me ? me->delta_coin : 0;
}

QString VersusGameEndSummary::GetOppUid() const
{
    const VersusGameEndPlayerData* opponent = FindPlayer(*this, false);
    return opponent ? opponent->uid : "";
}

void VersusMatchData::Check()
{
    winner_side = CheckSide(winner_side);
    turn = CheckSide(turn);
    // The limit keeps the products of round and question count small. Round 0 is allowed; its
    // lookups find nothing.
    current_round = std::clamp(current_round, 0, 100);
    score.resize(2);
    mutes.resize(2);
    instants.resize(2);
}

// ---- Sides and players.

VersusPlayerSide VersusMatchData::GetMyPlayerSide() const
{
    return FirstSide(players, [](const QString& uid) { return uid == MyUid(); });
}

VersusPlayerSide VersusMatchData::GetOppPlayerSide() const
{
    // NONE as long as the list names nobody but the signed-in player.
    return FirstSide(players, [](const QString& uid) { return uid != MyUid(); });
}

Player VersusMatchData::GetMyPlayer() const
{
    const User& me = ClientState::Current().GetMyUser();
    Player player;
    player.uid = me.uid;
    player.customization = me.customization;
    player.nickname = me.nickname;
    return player;
}

int VersusMatchData::GetPlayerScore(const std::optional<Player>& player) const
{
    // For a uid that is not in the list, indexOf() gives −1 and value() then gives 0.
    return player ? score.value(players.indexOf(player->uid)) : 0;
}

const VersusPlayer* VersusMatchData::MyEntry(const VersusQuestion& question) const
{
    return Extension::Find(question.players, [side = GetMyPlayerSide()](const VersusPlayer& player) { return player.side == side; });
}

const VersusPlayer* VersusMatchData::OppEntry(const VersusQuestion& question) const
{
    const VersusPlayer* mine = MyEntry(question);
    return opponent ? Extension::Find(question.players, [mine](const VersusPlayer& player) { return &player != mine; }) : nullptr;
}

// ---- Questions.

int VersusMatchData::GetRoundIndexByQuestionCount(int count) const
{
    // The count runs through the whole match from 1. With 3 questions in a round, count 5 gives
    // round index 4 / 3 = 1 and question index 4 % 3 = 1, the second question of the second round.
    return (count - 1) / RoundQuestionCount();
}

int VersusMatchData::GetQuestionIndexByQuestionCount(int count) const
{
    return (count - 1) % RoundQuestionCount();
}

VersusQuestion* VersusMatchData::GetVersusQuestionByCount(int count)
{
    VersusRound* round = count < 1 ? nullptr : At(rounds, GetRoundIndexByQuestionCount(count));
    return round ? At(round->questions, GetQuestionIndexByQuestionCount(count)) : nullptr;
}

VersusRound* VersusMatchData::GetCurrentRound()
{
    return At(rounds, current_round - 1);
}

int VersusMatchData::GetCurrentQuestionCountByCurrentRound(Entry entry) const
{
    const VersusRound* round = At(rounds, current_round - 1);
    // Searches backwards for the last shown entry; the question after it is the current one. With
    // 3 questions of which two are shown, the result is 3; with all shown it is 4, one past the
    // end; with none it is 1.
    for (qsizetype i = round ? round->questions.size() : 0; i > 0; --i) {
        const VersusPlayer* player = (this->*entry)(round->questions[i - 1]);
        if (player && player->IsShown())
            return int(i) + 1;
    }
    return 1;
}

int VersusMatchData::GetMyCurrentQuestionCountByCurrentRound() const
{
    return GetCurrentQuestionCountByCurrentRound(&VersusMatchData::MyEntry);
}

int VersusMatchData::GetOppCurrentQuestionCountByCurrentRound() const
{
    return GetOppCurrentQuestionCount() - RoundQuestionCount() * (current_round - 1);
}

int VersusMatchData::GetMyCurrentQuestionCount() const
{
    // With 3 questions in a round, one of them shown in round 2, this is 3 + 2 = 5.
    return RoundQuestionCount() * (current_round - 1) + GetMyCurrentQuestionCountByCurrentRound();
}

int VersusMatchData::GetOppCurrentQuestionCount() const
{
    // 0 means that there is no opponent; real counts start at 1.
    if (!opponent)
        return 0;
    return RoundQuestionCount() * (current_round - 1) + GetCurrentQuestionCountByCurrentRound(&VersusMatchData::OppEntry);
}

VersusQuestion* VersusMatchData::GetMyCurrentQuestion()
{
    // After the last question of the round, the count is one past the end and the result is null.
    const int count = GetMyCurrentQuestionCountByCurrentRound();
    L::E("Current Question Count = " + QString::number(count), LogEnvType::DEV);
    VersusRound* round = GetCurrentRound();
    return round ? At(round->questions, count - 1) : nullptr;
}

VersusQuestion* VersusMatchData::GetMyLastAnsweredQuestion()
{
    // One less than the current count, so it is 0 and the result null before the first answer of
    // the round.
    const int count = GetMyCurrentQuestionCountByCurrentRound() - 1;
    L::E("Last Question Count = " + QString::number(count), LogEnvType::DEV);
    VersusRound* round = GetCurrentRound();
    return round ? At(round->questions, count - 1) : nullptr;
}

VersusQuestion* VersusMatchData::GetMyOpenExtraLife()
{
    // An extra life is a question of its own that hangs on my entry of the missed one. It is open
    // while my entry in it is not shown yet. The match keeps ownership of the returned question.
    const VersusQuestion* missed = GetMyLastAnsweredQuestion();
    const VersusPlayer* me = missed ? MyEntry(*missed) : nullptr;
    const VersusPlayer* extra = me && me->extra_life ? MyEntry(*me->extra_life) : nullptr;
    return extra && !extra->IsShown() ? me->extra_life.get() : nullptr;
}

bool VersusMatchData::IsPastQuestion(int count)
{
    const VersusQuestion* question = GetVersusQuestionByCount(count);
    const VersusPlayer* me = question ? MyEntry(*question) : nullptr;
    return me && me->IsShown();
}

bool VersusMatchData::IsNextQuestion(int count)
{
    // Also true for past questions, since it only rules out the current one; IsPastQuestion()
    // tells them apart.
    return !GetVersusQuestionByCount(count) || !IsMyCurrentQuestion(count);
}

int VersusMatchData::GetAnsweredQuestionCount(int roundIndex, Entry entry) const
{
    const VersusRound* round = At(rounds, roundIndex);
    return !round ? 0 : int(std::count_if(round->questions.begin(), round->questions.end(), [&](const VersusQuestion& question) {
        const VersusPlayer* player = (this->*entry)(question);
        return player && player->IsShown();
    }));
}

int VersusMatchData::GetLastFinishedRoundIndex() const
{
    // Index 0 is not tested, so 0 can also mean that no round is finished.
    for (int i = int(rounds.size()) - 1; i > 0; --i) {
        if (IsRoundFinished(i))
            return i;
    }
    return 0;
}

// The last answer doesn't end a round while an extra life may still replace that answer.
bool VersusMatchData::IsRoundFinished(int roundIndex) const
{
    const int count = RoundQuestionCount();
    const bool isPast = roundIndex < current_round - 1 || vs_state == VersusRoundState::ATTACK || IsMatchFinished();
    // Both players must have answered the full number of questions, so a round cut short by the
    // end of the match does not count as finished.
    return isPast && GetMyAnsweredQuestionCountByRound(roundIndex) == count && GetOppAnsweredQuestionCountByRound(roundIndex) == count;
}

int VersusMatchData::GetQuestionCountByQuestionIndexWhenAttack(int questionIndex) const
{
    // The second side's questions here are those of the next round. With 3 questions in a round,
    // index 0 in round 2 gives count 4 for the first side and 7 for the second.
    const int round = GetMyPlayerSide() == VersusPlayerSide::PLAYER_2 ? current_round : current_round - 1;
    return questionIndex + 1 + RoundQuestionCount() * round;
}

// ---- Boosters.

int VersusMatchData::MyUsedObstaclesCount() const
{
    int count = 0;
    for (const VersusRound& round : rounds) {
        for (const VersusQuestion& question : round.questions) {
            // Obstacles stand in the entry of the player they act on, so mine are found with the
            // opponent. Those in extra-life questions are not counted.
            const VersusPlayer* opponentEntry = OppEntry(question);
            count += opponentEntry ? int(opponentEntry->obstacles.size()) : 0;
        }
    }
    return count;
}

// ---- Scores and the end.

VersusBoardPlayer* VersusMatchData::GetMyBoardPlayer()
{
    return Extension::Find(board, [side = GetMyPlayerSide()](const VersusBoardPlayer& player) { return player.side == side; });
}

VersusBoardPlayer* VersusMatchData::GetOppBoardPlayer()
{
    // Without an opponent this is null, even if the board has a second entry.
    return opponent ? Extension::Find(board, [side = GetMyPlayerSide()](const VersusBoardPlayer& player) { return player.side != side; }) : nullptr;
}

void VersusMatchData::AddOppCurrentRoundScore(int delta)
{
    // Changes the round's score on the board only; the match's total in score stays as it is.
    // Without an entry for the round nothing happens.
    VersusBoardPlayer* player = GetOppBoardPlayer();
    if (int* roundScore = player ? At(player->round_scores, current_round - 1) : nullptr)
        *roundScore += delta;
}

int VersusMatchData::GetOppScoreUntilQuestionCount(int questionCount) const
{
    const VersusRound* round = At(rounds, current_round - 1);
    int total = 0;
    // questionCount counts within the current round, and a larger one stops at the last question.
    // A question worth 0 whose extra life brought 5 adds 5.
    for (int i = 0; round && i < std::min<qsizetype>(questionCount, round->questions.size()); ++i) {
        const VersusPlayer* player = OppEntry(round->questions[i]);
        total += player ? player->score : 0;
        const VersusPlayer* extra = player && player->extra_life ? OppEntry(*player->extra_life) : nullptr;
        total += extra ? extra->score : 0;
    }
    return total;
}

VersusPlayerSide VersusMatchData::GetWinnerSideByRound(int roundIndex) const
{
    if (board.size() < 2)
        return VersusPlayerSide::NONE;
    // A round without scores on the board counts as 0 to 0, a draw. The side comes from the board
    // entry, so the order of the board does not matter.
    const int first = board[0].round_scores.value(roundIndex);
    const int second = board[1].round_scores.value(roundIndex);
    return first == second ? VersusPlayerSide::NONE : board[first > second ? 0 : 1].side;
}

int VersusMatchData::GetWinRoundCount(VersusPlayerSide side, bool isGameFinished) const
{
    // A round that is being played has no winner yet.
    const bool isLastRoundOver = isGameFinished || IsRoundFinished(current_round - 1);
    int count = 0;
    // The negated flag counts as 0 or 1: of 3 rounds with the last one still open, indexes 0 and 1
    // are checked. This needs the current round to be the last in the list. Draws are not counted
    // for anybody.
    for (int i = 0; i < int(rounds.size()) - !isLastRoundOver; ++i)
        count += side != VersusPlayerSide::NONE && GetWinnerSideByRound(i) == side;
    return count;
}

std::optional<Player> VersusMatchData::GetWinnerPlayer() const
{
    if (winner_side == VersusPlayerSide::NONE)
        return {};
    return winner_side == GetMyPlayerSide() ? GetMyPlayer() : opponent;
}

VersusGameEndSummary VersusMatchData::GetSummaryData() const
{
    return {VersusGameEndType(end_type), game_over_data};
}

void VersusMatchData::SetSummaryData(const VersusGameEndSummary& summary)
{
    // The counterpart of GetSummaryData(). winner_side is not part of the summary and must be set
    // separately.
    end_type = VersusGameEndType(summary.end_type);
    game_over_data = summary.players;
}

// ---- Chat and list.

void VersusMatchData::SetDidIMutedChat(bool isMuted)
{
    // Nothing changes if the side's number lies outside the list.
    if (bool* mute = At(mutes, int(GetMyPlayerSide())))
        *mute = isMuted;
}

const VersusChatData* VersusMatchData::GetLastVersusChatData() const
{
    // Takes the first message that is not a result, so the inbox must begin with the newest. The
    // pointer leads into the inbox.
    return Extension::Find(inbox, [](const VersusChatData& message) { return !IsResult(message.type); });
}

QList<ChatData> VersusMatchData::GetUnMutedChatDatas() const
{
    // A muted chat still gives lines here, namely those that ToChatDatas() keeps.
    QList<ChatData> lines = VersusChatData::ToChatDatas(inbox, opponent, DidIMutedChat());
    for (ChatData& line : lines)
        line.myVersusPlayerIndex = int(GetMyPlayerSide());
    return lines;
}

VersusListItemType VersusMatchData::GetVersusListItemType() const
{
    return IsMatchFinished() ? VersusListItemType::FINISHED_MATCH : VersusListItemType::ACTIVE_MATCH;
}

VersusListItemData VersusMatchData::ToVersusListItemData() const
{
    VersusListItemData row;
    row.type = GetVersusListItemType();
    row.match_id = id;
    row.session_id = session_id;
    if (opponent)
        row.opponent = opponent->GetFriendData();
    row.my_score = GetPlayerScore(GetMyPlayer());
    row.opponent_score = GetPlayerScore(opponent);
    row.is_my_turn = IsMyTurn();
    row.round = current_round;
    row.exp_at = turn_exp_at;
    row.created_time = created_at;
    row.updated_time = updated_at;
    row.winner_side = winner_side;
    row.unseen_msg = unseen_msg;
    row.matchup_type = matchup_type;
    // 0 for the first side and also for NONE, so the index always fits the row's mutes.
    row.myPlayerIndex = GetMyPlayerSide() == VersusPlayerSide::PLAYER_2;
    row.players = players;
    row.mutes = mutes;
    // Building a row also updates the session's last message in ClientState. It needs session_id
    // to be set in the row, and does nothing if the inbox has no suitable message.
    row.SetLastChatData(GetLastVersusChatData());
    return row;
}
