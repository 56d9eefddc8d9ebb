#pragma once
#include "core/Event.h"

// Events for the pages of the profile.
struct ProfileEvents
{
    inline static const Event<> PROFILE_UPLOAD_PURCHASED;                           // the player may upload a picture now
};
