#pragma once
#include "platform/AnalyticsService.h"

// Which advertisement has brought the player. A phone's service answers that; here its calls go to the log of this run.
namespace AttributionService {
// It waits that long for the player's consent to be tracked.
inline void Start(double consentWait) { AnalyticsService::Log("attribution_started", {{"consent_wait", consentWait}}); }
// A new account, of a guest when there is no sign-in provider.
inline void Registered(const QString& provider)
{
    AnalyticsService::Log("attribution_registered");
    AnalyticsService::Log("attribution_registered_" + (provider.isEmpty() ? "guest" : provider));
}
}
