#pragma once
#include "protocol/Player.h"
#include "protocol/SharedEnums.h"

// The phase of a real-time match.
enum class GameState { QUESTION, BOOSTER };
WIRE_STRINGS(GameState,
    {QUESTION, "question"},
    {BOOSTER, "booster"})

// The state of a real-time match or of a lobby.
enum class AppState { NOT_STARTED, IN_PLAY, ENDED };
WIRE_STRINGS(AppState,
    {NOT_STARTED, "not_started"},
    {IN_PLAY, "inplay"},
    {ENDED, "ended"})

// The stake of a match, in coins.
enum class BetType { BET100, BET1000, BET10000, BET100000 };
WIRE_STRINGS(BetType,
    {BET100, "100"},
    {BET1000, "1000"},
    {BET10000, "10000"},
    {BET100000, "100000"})

// The real-time match in progress. The application object and the game scene share this one record. Its players never move in memory,
// so a pointer to a player stays valid as long as the match.
struct MatchData
{
    QString uid;
    std::vector<Player> players;                // in the server's order
    int bet = 0;
    int category = 0;
    GameState gameState = GameState::QUESTION;
    AppState state = AppState::NOT_STARTED;
    int nextQuestion = 0;                       // questions finished when the match was created
    int totalQuestions = 0;
    int playTime = 0;                           // seconds for a question
    int boostTime = 0;                          // seconds for a booster phase
    int updatedAt = 0;                          // server time of the last change
    int totalPrice = 0;
    FriendlyBetType friendlyBetType = FriendlyBetType::ICE_CREAM;
    bool isFriendly = false;                    // from a private lobby
    bool isScripted = false;                    // played without the server, see TutorialManager
    QStringList imageUrls;                      // every picture of the questions

    Player* GetPlayer(const QString& uid);      // null: this player isn't in the match
    Player* GetMyPlayer();                      // the signed-in player
    bool IsTutorialMatch() const;               // the scripted match, and the signed-in player's first one if it isn't friendly
    // `bet` as a stake that exists; any other number counts as the lowest stake.
    BetType GetBetType() const { return Extension::GetEnum<BetType>(QString::number(bet)); }
    void SetBetType(BetType type) { bet = Extension::GetDescription(type).toInt(); }
};

// The phase that the match is in. Every message about the match's state brings a new record.
struct GameStateData
{
    GameState gameState = GameState::QUESTION;
    QString id;                                 // of the match
    int questionCount = 0;                      // questions finished
    std::optional<Question> question;
    AppState appState = AppState::NOT_STARTED;
    int updatedTime = 0;                        // server time at which the phase began
};

// One player's answer, as it is revealed.
struct PlayerAnswer
{
    QString uid;
    int answer = 0;                             // the chosen option
    int c_answer = 0;                           // the right option
    bool is_correct = false;
    int score = 0;
    std::optional<JokerBoosterData> joker_data;
    void Check();
    static const RecordFields& Fields();
};

// What a player has won or lost in a match.
struct DeltaTrophyData
{
    int delta_trophy = 0;
    int delta_coin = 0;
    int delta_friendly_bet = 0;                 // friendly matches: ice creams, pizzas or coffees
    QString uid;
    bool can_multiply_reward = false;
    static const RecordFields& Fields();
};

struct GameEndData
{
    QList<DeltaTrophyData> playersDeltaTrophies;
};

// The signed-in player's own result.
struct MyGameEndData
{
    Player myPlayer;
    DeltaTrophyData deltaTrophyData;
    int rank = 0;                               // the finishing place
};

// One player's line in the match history.
struct GameOverData
{
    QString uid;
    int score = 0;
    int delta_trophy = 0;
    int delta_friendly_bet = 0;
    static const RecordFields& Fields();
};
