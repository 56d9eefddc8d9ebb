#pragma once
#include "protocol/BoosterType.h"
#include "protocol/Question.h"
#include <algorithm>

// The place of a player in a one-to-one match. NONE is also the winner of a tied round.
enum class VersusPlayerSide { PLAYER_1, PLAYER_2, NONE };
VersusPlayerSide CheckSide(VersusPlayerSide side);
constexpr int CheckScore(int score) { return std::clamp(score, -1'000'000, 1'000'000); }      // so that sums can't overflow

enum class AnswerType { NONE, CORRECT, WRONG, NO_ANSWER };
WIRE_STRINGS(AnswerType,
    {NONE, "none"},
    {CORRECT, "correct"},
    {WRONG, "wrong"},
    {NO_ANSWER, "no_answer"})

struct VersusQuestion;

// What one side did with a question.
struct VersusPlayer
{
    QString userId;
    int answer = 0;                                     // NO_OPTION: none was chosen
    QList<int> obstacles;                               // ids of the boosters that were thrown at this side
    int score = 0;
    VersusPlayerSide side = VersusPlayerSide::PLAYER_1;
    std::shared_ptr<VersusQuestion> extra_life;         // the question that replaced this one
    QString answer_type;                                // an AnswerType; empty until the result is known
    int shown_at = 0;                                   // server time

    bool IsShown() const { return !answer_type.isEmpty(); }
    bool IsAnswered() const { return answer != NO_OPTION; }
    bool IsMyPlayer() const;
    bool IsOppPlayer() const { return !IsMyPlayer(); }
    BoosterType GetBooster1() const { return BoosterType::GetById(obstacles.value(0)); }
    BoosterType GetBooster2() const { return BoosterType::GetById(obstacles.value(1)); }
    void Check();
    static const RecordFields& Fields();
};

struct VersusQuestion
{
    int id = 0;
    WireEnum<QuestionDifficulty> difficulty;
    QString img_url;                                    // for an IMAGE question
    QStringList options = QStringList(OPTION_COUNT);
    QString text;
    WireEnum<QuestionType> type;
    int answer = 0;                                     // the right option
    int category = 0;
    int player_answer = 0;
    WireEnum<AnswerType> answer_type;
    QList<VersusPlayer> players;                        // one entry for each side
    bool mIsMyExtraLifeQuestion = false;                // set by the client

    // These look up in the open match which side is the player's own.
    VersusPlayer* GetMyPlayer();
    VersusPlayer* GetOppPlayer();                       // null until there is an opponent
    bool IsMyExtraLifeUsedQuestion();
    bool IsOppExtraLifeUsedQuestion();
    void Check();
    static const RecordFields& Fields();
};

struct VersusRound
{
    QList<VersusQuestion> questions;                    // those that the server has sent so far
    VersusPlayerSide winner = VersusPlayerSide::PLAYER_1;
    int round = 0;
    QList<int> jokers;                                  // still available, for each side

    // These look up in the open match which side is the player's own.
    bool IsMyPlayerWinner() const;
    int MyAvailableJokerCount() const;
    void SetMyAvailableJokerCount(int count);
    void DecreaseMyAvailableJokerCount() { SetMyAvailableJokerCount(MyAvailableJokerCount() - 1); }
    void Check();
    static const RecordFields& Fields();
};

// One line of the score board.
struct VersusBoardPlayer
{
    QList<int> round_scores;
    int total_score = 0;
    int result = 0;
    VersusPlayerSide side = VersusPlayerSide::PLAYER_1;
    void Check();
    static const RecordFields& Fields();
};

// How an answer turned out.
struct VersusAnswer
{
    bool correct = false;
    int score = 0;
    int answer = 0;
    int correct_answer = 0;
    int op_answer = 0;                                  // the opponent's answer, if that is reported
    bool extra_life = false;                            // the answer was to the question of an extra life
    void Check();
    static const RecordFields& Fields();
};

// The obstacles that are thrown at one question.
struct VersusRoundUsedBoosterData
{
    int q_index = 0;                                    // the question's index in the round
    QList<int> ids;                                     // at most two
    static const RecordFields& Fields();
};
