#pragma once
#include "platform/AnalyticsService.h"

// Which advertisement has brought the player. A phone's service answers that; here its calls go to the log of this run.
namespace AttributionService {
// The service waits at most `consentWait` seconds for the player's consent to be tracked.
inline void Start(double consentWait) { AnalyticsService::Log("attribution_started", {{"consent_wait", consentWait}}); }
// Call it when an account was made; `provider` is empty for a guest.
inline void Registered(const QString& provider)
{
    AnalyticsService::Log("attribution_registered");
    AnalyticsService::Log("attribution_registered_" + (provider.isEmpty() ? "guest" : provider));
}
}
