#pragma once
#include <QString>

// What the ad service tells the screens.
class IAdEvent
{
public:
    virtual ~IAdEvent() = default;
    virtual void OnRewardedAdShown(const QString& /*reason*/) {}
    virtual void OnRewardedAdDismiss() {}
    virtual void OnInterstitialAdShown() {}
    virtual void OnInterstitialAdDismiss() {}
    virtual void OnRewardedAdLoaded() {}
};
