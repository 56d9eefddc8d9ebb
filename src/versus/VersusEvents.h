#pragma once
#include "core/EventManager.h"

// What the versus pages tell other screens.
struct VersusEvents
{
    inline static const int RANDOM_BUTTON_CLICKED_EVENT = EventManager::GetNewEventId();        // a match against anybody spends energy
};
