/*
 * Describes the records of answers and results, and answers questions about the match in progress.
 * Finding the player's own seat combines the match with the signed-in user from `ClientState`.
 */
#include "protocol/MatchData.h"
#include "core/Extension.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"

FIELDS(PlayerAnswer, uid, answer, c_answer, is_correct, score, joker_data)
FIELDS(DeltaTrophyData, delta_trophy, delta_coin, delta_friendly_bet, uid, can_multiply_reward)
FIELDS(GameOverData, uid, score, delta_trophy, delta_friendly_bet)

void PlayerAnswer::Check()
{
    // Both options pass the same check, so that they stay comparable with each other.
    answer = CheckOption(answer);
    c_answer = CheckOption(c_answer);
}

Player* MatchData::GetPlayer(const QString& uid)
{
    return Extension::Find(players, &Player::uid, uid);
}

bool MatchData::IsTutorialMatch() const
{
    // A scripted match is decided without looking at the user's match count, and a friendly one
    // doesn't count as a first match.
    return isScripted || (!isFriendly && ClientState::Current().GetMyUser().totalMatchCount == 1);
}

Player* MatchData::GetMyPlayer()
{
    // Null if the signed-in player has no seat in this match.
    return GetPlayer(ClientState::Current().GetMyUser().uid);
}
