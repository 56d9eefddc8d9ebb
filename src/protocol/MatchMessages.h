#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/ChatData.h"
#include "protocol/MatchData.h"

// Messages of a real-time match. Requests without content have no struct.

// ---- Members that several messages share

struct MatchKeys
{
    QList<Player> players;
    int bet = 0;                                // coins, see MatchData::GetBetType()
    int category = 0;
    WireEnum<GameState> game_status;
    WireEnum<AppState> status;
    int total_questions = 0;
    int play_time = 0;
    int boost_time = 0;
    int updated_at = 0;
    int vault = 0;                              // the prize pool
    bool is_friendly = false;
    WireEnum<FriendlyBetType> friendly_bet;
    QStringList image_urls;
    void Check();

protected:
    MatchData GetMatchData(const QString& uid, int nextQuestion) const;
};

struct GameStateKeys
{
    WireEnum<GameState> game_status;
    QString id;                                 // of the match
    int next_question_id = 0;                   // questions finished
    std::optional<Question> question;
    WireEnum<AppState> status;
    int updated_at = 0;
    GameStateData GetGameStateData() const;
};

// ---- Looking for a match

struct FindMatchRequest : WebSocketData<FindMatchRequest>
{
    int category = 0;
    static const RecordFields& Fields();
};

// Also the content of the error "not_enough_energy".
struct FindMatchResponse : WebSocketData<FindMatchResponse>
{
    QString status;
    int player_count = 0;                       // players that the match will seat
    int energy = 0;
    double last_energy_at = 0;                  // server time of the last energy gain
    static const RecordFields& Fields();
};

struct CancelFindMatchResponse : WebSocketData<CancelFindMatchResponse>
{
    static const RecordFields& Fields();
};

struct MatchCreatedResponse : WebSocketData<MatchCreatedResponse>, MatchKeys
{
    QString uid;                                // of the match
    int next_question = 0;
    MatchData GetMatchData() const { return MatchKeys::GetMatchData(uid, next_question); }
    static const RecordFields& Fields();
};

// The whole state of a match that the player comes back to.
struct MatchDataResponse : WebSocketData<MatchDataResponse>, MatchKeys
{
    QString id;
    std::optional<Question> question;
    int next_question_id = 0;
    int created_at = 0;
    MatchData GetMatchData() const { return MatchKeys::GetMatchData(id, next_question_id); }
    GameStateData GetGameStateData() const { return GameStateKeys{game_status, id, next_question_id, question, status, updated_at}.GetGameStateData(); }
    static const RecordFields& Fields();
};

// ---- The phases of a match

struct GameStartedResponse : WebSocketData<GameStartedResponse>, GameStateKeys
{
    GameStateData GetGameStateData() const;     // always with a question, if need be an empty one
    static const RecordFields& Fields();
};

struct NextStateResponse : WebSocketData<NextStateResponse>, GameStateKeys
{
    QList<PlayerAnswer> summary;
    static const RecordFields& Fields();
};

struct GameEndResponse : WebSocketData<GameEndResponse>
{
    QList<DeltaTrophyData> players;
    QList<PlayerAnswer> summary;                // of the last question
    std::optional<PlayerAnswer> GetMySummary() const;
    static const RecordFields& Fields();
};

// ---- What the players do

struct AnswerRequest : WebSocketData<AnswerRequest>
{
    int answer = 0;
    static const RecordFields& Fields();
};

struct PlayerAnsweredResponse : WebSocketData<PlayerAnsweredResponse>
{
    int answer = 0;
    int rem_time = 0;                           // not a time, but the points that a right answer brings: 0 to 100
    QString uid;
    void Check() { answer = CheckOption(answer); }
    static const RecordFields& Fields();
};

struct UseBoosterRequest : WebSocketData<UseBoosterRequest>
{
    QString to;                                 // whom it acts on: the signed-in player himself for self-use kinds and for WIN_WIN
    int b_id = 0;                               // BoosterType
    QString joker;                              // the partner of a WIN_WIN
    static const RecordFields& Fields();
};

// Also the content of the errors "insufficient_gem" and "insufficient_gold".
struct PlayerUsedBoosterResponse : WebSocketData<PlayerUsedBoosterResponse>
{
    QString uid;                                // who used it
    QString to;
    int b_id = 0;
    int removed_option = 0;                     // the option that a REMOVE_OPTION took away
    int coin = 0;                               // the signed-in player's balances after his own purchase
    int gem = 0;
    BoosterType GetBoosterType() const { return BoosterType::GetById(b_id); }
    bool IsInstantBooster() const;
    void Check() { removed_option = CheckOption(removed_option); }
    static const RecordFields& Fields();
};

struct SendMatchMessageRequest : WebSocketData<SendMatchMessageRequest>, ChatMessageKeys
{
    static const RecordFields& Fields();
};

struct PlayerSentMatchMessageResponse : WebSocketData<PlayerSentMatchMessageResponse>, ChatMessageKeys
{
    QString uid;
    static const RecordFields& Fields();
};
