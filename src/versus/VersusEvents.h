#pragma once
#include "core/Event.h"

// What the versus pages tell other screens.
struct VersusEvents
{
    inline static const Event<> RANDOM_BUTTON_CLICKED_EVENT;                        // a match against anybody spends energy
};
