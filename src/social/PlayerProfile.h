#pragma once
#include "core/BaseUtilityController.h"
#include "protocol/ProfileMessages.h"
#include "ui/IndicatorLayout.h"

namespace PlayerProfile {
// Asks the server for another player's profile. The scene opens the profile when the answer comes.
inline void Ask(const QString& uid)
{
    IndicatorLayout::Create()->Show();
    GetPlayerProfileRequest request;
    request.uid = uid;
    BaseUtilityController::SendWebSocketData(request);
}
}
