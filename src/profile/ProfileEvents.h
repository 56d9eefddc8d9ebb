#pragma once
#include "core/Event.h"

// What the profile pages hear.
struct ProfileEvents
{
    inline static const Event<> PROFILE_UPLOAD_PURCHASED;                           // the player may upload a picture now
};
