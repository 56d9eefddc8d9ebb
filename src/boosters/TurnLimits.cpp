/*
 * Compares what a player has used and taken with the limits in the config, which are read anew on
 * each call.
 */
#include "boosters/TurnLimits.h"
#include "app/AppConfig.h"

namespace {
// With isObstacle false it counts every effect that isn't an obstacle.
int Count(const Player& player, bool isObstacle)
{
    const QList<EffectedBooster> effects = player.GetEffects();
    return int(std::count_if(effects.begin(), effects.end(), [=](const EffectedBooster& effect) { return effect.GetBoosterType().IsObstacle() == isObstacle; }));
}
}

bool TurnLimits::HasUsedAll(const Player& player)
{
    // A limit of 3 is reached with the third booster.
    return player.selected_boosters.size() >= AppConfig::Instance()->GetParams().use_booster_limit_in_turn;
}

bool TurnLimits::HasTakenAllPositives(const Player& player)
{
    return Count(player, false) >= AppConfig::Instance()->GetParams().effected_booster_limit_in_turn;
}

bool TurnLimits::CanTakeObstacle(const Player& player)
{
    return Count(player, true) < AppConfig::Instance()->GetParams().effected_obstacle_limit_in_turn;
}
