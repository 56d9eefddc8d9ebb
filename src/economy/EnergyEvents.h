#pragma once
#include "core/Event.h"

enum class GameMode;

// Raised by a screen when the player asks for a match. The headers then count the energy down, before the server confirms it.
struct EnergyEvents
{
    inline static const Event<GameMode> START_BUTTON_CLICKED_EVENT;
    inline static const Event<> RANDOM_BUTTON_CLICKED_EVENT;                        // a duel against anybody
    inline static const Event<GameMode> START_MATCH_ENERGY_NOT_ENOUGH_EVENT;
};
