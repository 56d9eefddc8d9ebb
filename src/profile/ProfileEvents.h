#pragma once
#include "core/EventManager.h"

// What the profile pages hear.
struct ProfileEvents
{
    inline static const int PROFILE_UPLOAD_PURCHASED = EventManager::GetNewEventId();       // the player may upload a picture now
};
