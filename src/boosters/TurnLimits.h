#pragma once
#include "protocol/Player.h"

// How much each player may use and take between two questions.
namespace TurnLimits {
bool HasUsedAll(const Player& player);
bool HasTakenAllPositives(const Player& player);
bool CanTakeObstacle(const Player& player);
}
