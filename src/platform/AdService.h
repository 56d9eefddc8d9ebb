#pragma once
#include "protocol/WireEnum.h"
#include <functional>

enum class AdType { INTERSTITIAL, REWARDED };
WIRE_STRINGS(AdType,
    {INTERSTITIAL, "interstitial"},
    {REWARDED, "rewarded"})

// How an advertisement ended: an interstitial is never watched, only closed.
enum class AdResult { WATCHED, CLOSED_EARLY, FAILED };

// What the service tells of each shown ad.
struct AdImpressionData
{
    QString Network;
    QString AdSpaceId;
    double Revenue = 0;
    QString Currency;
};

// Plays advertisements over the game. Answers each call once, on the main thread.
class AdService
{
public:
    struct Configuration
    {
        QString applicationId, rewardedZoneId, interstitialZoneId;
        QString consent;                // empty: the player has not been asked
    };

    static AdService& Get();            // the service of this device
    inline static AdService* sReplacement = nullptr;        // set by tests: Get() gives it instead

    virtual ~AdService() = default;
    virtual void Launch(const Configuration& configuration) = 0;
    virtual void Load(AdType type, std::function<void(bool isLoaded)> onAnswer) = 0;
    virtual bool IsReady(AdType type) const = 0;
    virtual void Show(AdType type, const QString& tag, std::function<void(AdResult)> onEnded) = 0;

    std::function<void(const AdImpressionData&, AdType)> onImpression;
    std::function<void(const QString& consentType)> onConsentRequired;
};
