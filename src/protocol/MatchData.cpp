#include "protocol/MatchData.h"

FIELDS(PlayerAnswer, uid, answer, c_answer, is_correct, score, joker_data)
FIELDS(DeltaTrophyData, delta_trophy, delta_coin, delta_friendly_bet, uid, can_multiply_reward)
FIELDS(GameOverData, uid, score, delta_trophy, delta_friendly_bet)

void PlayerAnswer::Check()
{
    answer = CheckOption(answer);
    c_answer = CheckOption(c_answer);
}

Player* MatchData::GetMyPlayer()
{
    const auto mine = std::find_if(players.begin(), players.end(), [](const Player& player) { return player.IsMyPlayer(); });
    return mine == players.end() ? nullptr : &*mine;
}
