/*
 * Converts the messages of a real-time match into the records that the client plays with. The
 * messages for a new match and for a resumed one share `MatchKeys`, whose `GetMatchData()` builds
 * the `MatchData`. Messages about a phase share `GameStateKeys` and yield a `GameStateData` in the
 * same way. The remaining functions pick out the signed-in player's answer and classify a used
 * booster, both with the help of `ClientState`.
 */
#include "protocol/MatchMessages.h"
#include "protocol/BoosterData.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"

FIELDS(FindMatchRequest, category)
FIELDS(FindMatchResponse, status, player_count, energy, last_energy_at)
FIELDS(CancelFindMatchResponse)
FIELDS(MatchCreatedResponse, uid, players, bet, category, game_status, status, next_question, total_questions, play_time, boost_time,
    updated_at, vault, is_friendly, friendly_bet, image_urls)
FIELDS(MatchDataResponse, id, players, question, bet, category, game_status, status, next_question_id, total_questions, play_time,
    boost_time, updated_at, created_at, vault, is_friendly, friendly_bet, image_urls)
FIELDS(GameStartedResponse, game_status, id, next_question_id, question, status, updated_at)
FIELDS(NextStateResponse, game_status, id, next_question_id, question, status, updated_at, summary)
FIELDS(GameEndResponse, players, summary)
FIELDS(AnswerRequest, answer)
FIELDS(PlayerAnsweredResponse, answer, rem_time, uid)
FIELDS(UseBoosterRequest, to, b_id, joker)
FIELDS(PlayerUsedBoosterResponse, uid, to, b_id, removed_option, coin, gem)
FIELDS(SendMatchMessageRequest, type, text, msg_id)
FIELDS(PlayerSentMatchMessageResponse, uid, type, text, msg_id)

void MatchKeys::Check()
{
    // The timers divide by these.
    play_time = std::max(play_time, 1);
    // A missing or negative time thus becomes one second.
    boost_time = std::max(boost_time, 1);
}

// The match's id and the number of finished questions are arguments because the two messages that
// share these members name them differently.
MatchData MatchKeys::GetMatchData(const QString& uid, int nextQuestion) const
{
    MatchData match;
    match.uid = uid;
    match.players.assign(players.begin(), players.end());
    match.bet = bet;
    // Reading the stake and writing it back leaves a number that exists as a `BetType`: 1000 stays
    // 1000, while 500 matches none and becomes 100.
    match.SetBetType(match.GetBetType());
    match.category = category;
    match.gameState = game_status;
    match.state = status;
    match.nextQuestion = nextQuestion;
    match.totalQuestions = total_questions;
    match.playTime = play_time;
    match.boostTime = boost_time;
    match.updatedAt = updated_at;
    match.totalPrice = vault;
    match.friendlyBetType = friendly_bet;
    match.isFriendly = is_friendly;
    match.imageUrls = image_urls;
    return match;
}

GameStateData GameStateKeys::GetGameStateData() const
{
    // Positional, in the order of the members of `GameStateData`. A missing question stays missing
    // here.
    return {game_status, id, next_question_id, question, status, updated_at};
}

GameStateData GameStartedResponse::GetGameStateData() const
{
    GameStateData state = GameStateKeys::GetGameStateData();
    // Hides the shared version to guarantee a question: code that handles the start of a match can
    // read it without testing for its presence.
    state.question = question.value_or(Question());
    return state;
}

// Returns a copy of the player's line, or nothing if the summary doesn't contain one.
std::optional<PlayerAnswer> GameEndResponse::GetMySummary() const
{
    for (const PlayerAnswer& answer : summary) {
        if (answer.uid == ClientState::Current().GetMyUser().uid)
            return answer;
    }
    return {};
}

bool PlayerUsedBoosterResponse::IsInstantBooster() const
{
    // The catalogue's entry decides if there is one; for an id that it doesn't list, the built-in
    // booster type does.
    const BoosterData* booster = ClientState::Current().GetBoostersData().GetBooster(b_id);
    return booster ? booster->IsInstantBooster() : GetBoosterType().IsInstant();
}
