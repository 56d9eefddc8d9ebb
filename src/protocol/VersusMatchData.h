#pragma once
#include "protocol/Player.h"
#include "protocol/VersusChatData.h"
#include "protocol/VersusQuestion.h"

struct ChatData;
struct VersusListItemData;
enum class VersusListItemType;

// QUESTION: the side whose turn it is answers; ATTACK: it throws obstacles; EXTRA_LIFE: it is offered another question.
enum class VersusRoundState { WAITING, QUESTION, ATTACK, GAME_OVER, FINISHED, EXTRA_LIFE };
WIRE_STRINGS(VersusRoundState,
    {WAITING, "waiting"},
    {QUESTION, "question"},
    {ATTACK, "attack"},
    {GAME_OVER, "game_over"},
    {FINISHED, "finished"},
    {EXTRA_LIFE, "extra_life"})
inline bool IsFinished(VersusRoundState state) { return state == VersusRoundState::GAME_OVER || state == VersusRoundState::FINISHED; }

enum class VersusGameEndType { NORMAL, RESIGN, EXPIRE };
WIRE_STRINGS(VersusGameEndType,
    {NORMAL, "normal"},
    {RESIGN, "resign"},
    {EXPIRE, "timeout"})

enum class VersusMatchType { ONE_VS_ONE, TWO_VS_TWO };
WIRE_STRINGS(VersusMatchType,
    {ONE_VS_ONE, "1v1"},
    {TWO_VS_TWO, "2v2"})

// How a match came about.
enum class VersusMatchupType { LIKE, INVITE, RANDOM, SUPER_LIKE };
WIRE_STRINGS(VersusMatchupType,
    {LIKE, "like"},
    {INVITE, "invite"},
    {RANDOM, "random"},
    {SUPER_LIKE, "superlike"})

// What a player has won or lost in a match.
struct VersusGameEndPlayerData
{
    QString uid;
    int delta_xp = 0;
    int delta_coin = 0;
    int delta_trophy = 0;
    int score = 0;
    static const RecordFields& Fields();
};

struct VersusGameEndSummary
{
    WireEnum<VersusGameEndType> end_type;
    QList<VersusGameEndPlayerData> players;

    int GetMyDeltaTrophy() const;
    int GetMyDeltaCoin() const;
    QString GetOppUid() const;
    static const RecordFields& Fields();
};

// A one-to-one match. Players take turns; a player's place in `players` is his side. Questions are numbered from 1 over
// the whole match, and every round has the same number of them.
struct VersusMatchData
{
    int id = 0;
    int session_id = 0;                                 // of the two players' chat; 0 or less: none
    QStringList players;                                // uids; only the signed-in player's until an opponent is found
    QList<int> score{0, 0};                             // for each side
    QList<VersusBoardPlayer> board;                     // one entry for each side, in any order
    QList<VersusRound> rounds;
    VersusPlayerSide winner_side = VersusPlayerSide::PLAYER_1;
    WireEnum<VersusMatchType> vs_type;
    VersusPlayerSide turn = VersusPlayerSide::PLAYER_1;
    WireEnum<VersusRoundState> vs_state;
    int current_round = 0;                              // from 1
    int question_index = 0;
    qint64 updated_at = 0;                              // times are the server's, in epoch seconds
    qint64 created_at = 0;
    qint64 turn_exp_at = 0;                             // 0: the turn does not expire
    std::optional<Player> opponent;                     // missing until an opponent is found
    QList<VersusChatData> inbox;                        // newest first
    WireEnum<VersusMatchupType> matchup_type;
    int unseen_msg = 0;
    QList<bool> mutes{false, false};                    // for each side: has muted the chat
    QList<int> instants{0, 0};                          // for each side: instant boosters used so far
    QList<VersusGameEndPlayerData> game_over_data;
    WireEnum<VersusGameEndType> end_type;

    // ---- Sides and players.
    VersusPlayerSide GetMyPlayerSide() const;           // NONE in other people's matches
    VersusPlayerSide GetOppPlayerSide() const;          // NONE until there is an opponent
    bool IsMyTurn() const { return turn == GetMyPlayerSide(); }
    Player GetMyPlayer() const;
    int GetPlayerScore(const std::optional<Player>& player) const;
    // The entry of a side on one question of this match; null when it has none.
    const VersusPlayer* MyEntry(const VersusQuestion& question) const;
    const VersusPlayer* OppEntry(const VersusQuestion& question) const;

    // ---- Questions. Lookups are null while the server hasn't sent the question.
    int GetRoundIndexByQuestionCount(int count) const;
    int GetQuestionIndexByQuestionCount(int count) const;
    VersusQuestion* GetVersusQuestionByCount(int count);
    VersusRound* GetCurrentRound();
    int GetMyCurrentQuestionCount() const;              // the number of the question after the last answered one
    int GetOppCurrentQuestionCount() const;             // 0 without an opponent
    int GetMyCurrentQuestionCountByCurrentRound() const;
    int GetOppCurrentQuestionCountByCurrentRound() const;
    VersusQuestion* GetMyCurrentQuestion();
    VersusQuestion* GetMyLastAnsweredQuestion();
    VersusQuestion* GetMyOpenExtraLife();               // the question of an extra life that still has to be answered; null: there is none
    bool IsMyCurrentQuestion(int count) const { return count == GetMyCurrentQuestionCount(); }
    bool IsPastQuestion(int count);
    bool IsNextQuestion(int count);
    int GetMyAnsweredQuestionCountByRound(int roundIndex) const { return GetAnsweredQuestionCount(roundIndex, &VersusMatchData::MyEntry); }
    int GetOppAnsweredQuestionCountByRound(int roundIndex) const { return GetAnsweredQuestionCount(roundIndex, &VersusMatchData::OppEntry); }
    int GetMyLastRoundAnsweredQuestionCount() const { return GetMyAnsweredQuestionCountByRound(current_round - 1); }
    int GetOppLastRoundAnsweredQuestionCount() const { return GetOppAnsweredQuestionCountByRound(current_round - 1); }
    int GetLastFinishedRoundIndex() const;              // 0 also when no round is finished
    // The first side attacks this round's questions, the second side those of the next round.
    int GetQuestionCountByQuestionIndexWhenAttack(int questionIndex) const;

    // ---- Boosters.
    int GetInstantBoosterUsedCount() const { return instants.value(int(GetMyPlayerSide())); }
    int MyUsedObstaclesCount() const;

    // ---- Scores and the end.
    VersusBoardPlayer* GetMyBoardPlayer();
    VersusBoardPlayer* GetOppBoardPlayer();
    void AddOppCurrentRoundScore(int delta);
    int GetOppScoreUntilQuestionCount(int questionCount) const;     // within this round
    VersusPlayerSide GetWinnerSideByRound(int roundIndex) const;
    int GetMyWinRoundCount(bool isGameFinished) const { return GetWinRoundCount(GetMyPlayerSide(), isGameFinished); }
    int GetOppWinRoundCount(bool isGameFinished) const { return GetWinRoundCount(GetOppPlayerSide(), isGameFinished); }
    bool IsMatchFinished() const { return IsFinished(vs_state); }
    std::optional<Player> GetWinnerPlayer() const;      // by winner_side, whatever the scores are; none on a draw
    VersusGameEndSummary GetSummaryData() const;
    void SetSummaryData(const VersusGameEndSummary& summary);

    // ---- Chat and list.
    bool DidIMutedChat() const { return mutes.value(int(GetMyPlayerSide())); }
    void SetDidIMutedChat(bool isMuted);
    void AddInbox(const VersusChatData& versusChatData) { inbox.prepend(versusChatData); }
    const VersusChatData* GetLastVersusChatData() const;            // the last one that tells no result
    QList<ChatData> GetUnMutedChatDatas() const;                    // oldest first
    VersusListItemType GetVersusListItemType() const;
    VersusListItemData ToVersusListItemData() const;    // also copies the last message into the session's record

    void Check();
    static const RecordFields& Fields();

private:
    using Entry = const VersusPlayer* (VersusMatchData::*)(const VersusQuestion&) const;
    int GetCurrentQuestionCountByCurrentRound(Entry entry) const;
    int GetAnsweredQuestionCount(int roundIndex, Entry entry) const;
    bool IsRoundFinished(int roundIndex) const;
    int GetWinRoundCount(VersusPlayerSide side, bool isGameFinished) const;
};
