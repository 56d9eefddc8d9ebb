#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/VersusMatchData.h"

// Messages about the questions of a one-to-one match. `coin` and `gem` are the player's new balances.

// How an extra life is paid for.
enum class ExtraLifeUseType { AD, GEM };
WIRE_STRINGS(ExtraLifeUseType,
    {AD, "ad"},
    {GEM, "gem"})

// ---- The next question

struct VersusGetNextQuestionRequest : WebSocketData<VersusGetNextQuestionRequest>
{
    int id = 0;                                         // the match
    static const RecordFields& Fields();
};

struct VersusGetNextQuestionResponse : WebSocketData<VersusGetNextQuestionResponse>
{
    VersusQuestion question;
    int question_index = 0;
    static const RecordFields& Fields();
};

struct VersusChangeQuestionRequest : WebSocketData<VersusChangeQuestionRequest>
{
    QString user_id;
    int match_id = 0;
    int qid = 0;
    static const RecordFields& Fields();
};

struct VersusChangeQuestionResponse : WebSocketData<VersusChangeQuestionResponse>
{
    Question question;
    static const RecordFields& Fields();
};

// Takes an extra life that was offered, or declines it.
struct VersusUseExtraLifeRequest : WebSocketData<VersusUseExtraLifeRequest>
{
    bool accepted = false;
    int match_id = 0;
    WireEnum<ExtraLifeUseType> with;
    static const RecordFields& Fields();
};

struct VersusUseExtraLifeResponse : WebSocketData<VersusUseExtraLifeResponse>
{
    VersusQuestion question;
    static const RecordFields& Fields();
};

// ---- Boosters

struct VersusAttackRequest : WebSocketData<VersusAttackRequest>
{
    int match_id = 0;
    QList<VersusRoundUsedBoosterData> boosters;         // one for each question of the attacked round
    static const RecordFields& Fields();
};

struct VersusUseInstantBoosterRequest : WebSocketData<VersusUseInstantBoosterRequest>
{
    int match_id = 0;
    int b_id = 0;                                       // a BoosterType
    static const RecordFields& Fields();
};

struct VersusUseInstantBoosterResponse : WebSocketData<VersusUseInstantBoosterResponse>
{
    int id = 0;
    int coin = 0;
    int gem = 0;
    int removed_option = NO_OPTION;

    BoosterType GetBoosterType() const { return BoosterType::GetById(id); }
    void Check() { removed_option = CheckOption(removed_option); }
    static const RecordFields& Fields();
};

// ---- Answers. These messages report the opponent's answers, too, and tell how the match goes on.

struct VersusAnswerRequest : WebSocketData<VersusAnswerRequest>
{
    int answer = 0;
    int match_id = 0;
    static const RecordFields& Fields();
};

// The same side answers the next question.
struct VersusAnswerNextQuestionResponse : WebSocketData<VersusAnswerNextQuestionResponse>
{
    std::optional<VersusAnswer> answer;
    int question_index = 0;
    bool is_expired = false;
    VersusPlayerSide turn = VersusPlayerSide::PLAYER_1;
    void Check() { turn = CheckSide(turn); }
    static const RecordFields& Fields();
};

// The same side goes on with an attack, or is offered an extra life.
struct VersusAnswerNextStateResponse : WebSocketData<VersusAnswerNextStateResponse>
{
    std::optional<VersusAnswer> answer;
    int question_index = 0;
    WireEnum<VersusRoundState> state;
    VersusPlayerSide turn = VersusPlayerSide::PLAYER_1;
    int coin = 0;
    int gem = 0;
    void Check() { turn = CheckSide(turn); }
    static const RecordFields& Fields();
};

// It is the other side's turn.
struct VersusAnswerNextTurnResponse : WebSocketData<VersusAnswerNextTurnResponse>
{
    std::optional<VersusAnswer> answer;
    VersusPlayerSide turn = VersusPlayerSide::PLAYER_1;
    WireEnum<VersusRoundState> state;
    int coin = 0;
    int gem = 0;
    int match_id = 0;
    QList<int> score{0, 0};                             // for each side, of the whole match
    void Check();
    static const RecordFields& Fields();
};

struct VersusAnswerNextRoundResponse : WebSocketData<VersusAnswerNextRoundResponse>
{
    std::optional<VersusAnswer> answer;
    int round = 0;                                      // the new round
    VersusPlayerSide turn = VersusPlayerSide::PLAYER_1;
    int coin = 0;
    int gem = 0;
    int match_id = 0;
    QList<int> score{0, 0};
    void Check();
    static const RecordFields& Fields();
};

struct VersusAnswerQuestionExpiredResponse : WebSocketData<VersusAnswerQuestionExpiredResponse>
{
    std::optional<VersusAnswer> answer;
    int question_index = 0;
    WireEnum<VersusRoundState> state;
    VersusPlayerSide turn = VersusPlayerSide::PLAYER_1;
    void Check() { turn = CheckSide(turn); }
    static const RecordFields& Fields();
};

struct VersusAnswerGameOverResponse : WebSocketData<VersusAnswerGameOverResponse>
{
    int match_id = 0;
    WireEnum<VersusRoundState> state;
    std::optional<VersusAnswer> answer;                 // none after a resignation or a timeout
    QList<int> score{0, 0};
    VersusGameEndSummary summary;
    void Check() { score.resize(2); }
    static const RecordFields& Fields();
};
