#include "economy/AdManager.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Strings.h"
#include "engine/Tween.h"
#include "protocol/ProjectSettings.h"
#include "ui/AlertPopup.h"

namespace {
constexpr double START_AFTER = 0.01;            // seconds; whoever asks for the manager first may still be under construction
constexpr double FIRST_PAUSE = 2;               // seconds after a failed load; each further failure doubles them
constexpr int MOST_DOUBLINGS = 5;               // after so many failures the pause grows no more
}

AdManager::AdManager()
{
    Tween::Delay(this, START_AFTER, [this] { Start(); });
}

void AdManager::Start()
{
    AdService& service = AdService::Get();
    service.onImpression = [](const AdImpressionData& impression, AdType type) { AnalyticsManager::Instance()->AdImpression(impression, type); };
    service.onConsentRequired = [ads = QPointer(this)](const QString& consentType) {
        if (ads && consentType == "GDPR")
            ads->mIsAskedUserConsent = false;
    };
    service.Launch({ProjectSettings::GetAdId("APPLICATION"), ProjectSettings::GetAdId("REWARDED_ZONE"), ProjectSettings::GetAdId("INTERSTITIAL_ZONE"),
                    PreferenceHelper::GetString(PreferenceKey::USER_CONSENT_ACCEPTED)});
    Load(AdType::INTERSTITIAL);
    Load(AdType::REWARDED);
}

// ---- Loading

void AdManager::Load(AdType type)
{
    Loading& loading = mLoadings[int(type)];
    if (loading.isAsked || AdService::Get().IsReady(type) || (type == AdType::INTERSTITIAL && IsFreeOfAds()))
        return;
    loading.isAsked = true;
    Tween::Cancel(loading.nextTry);
    AdService::Get().Load(type, [ads = QPointer(this), type](bool isLoaded) {
        if (ads)
            ads->OnLoaded(type, isLoaded);
    });
}

void AdManager::OnLoaded(AdType type, bool isLoaded)
{
    Loading& loading = mLoadings[int(type)];
    loading.isAsked = false;
    if (!isLoaded) {
        const double pause = FIRST_PAUSE * (1 << qMin(loading.failures++, MOST_DOUBLINGS));
        loading.nextTry = Tween::Delay(this, pause, [this, type] { Load(type); });
        return;
    }
    loading.failures = 0;
    if (type == AdType::REWARDED && std::exchange(showAfterLoad, false))
        Tell(&IAdEvent::OnRewardedAdLoaded);
}

// ---- Showing

bool AdManager::IsVideoReady()
{
    Load(AdType::REWARDED);
    return AdService::Get().IsReady(AdType::REWARDED);
}

void AdManager::ShowVideo(const QString& reason, std::function<void(AdResult)> onEnded)
{
    if (mIsShowing)             // a second tap, before the video covers the button
        return;
    if (!IsVideoReady()) {
        SayThatNoneIsReady();
        onEnded(AdResult::FAILED);
        return;
    }
    Show(AdType::REWARDED, reason, [this, reason, onEnded](AdResult result) {
        if (result == AdResult::WATCHED)
            mListeners.ForEach([&reason](IAdEvent* listener) { listener->OnRewardedAdShown(reason); });
        Tell(&IAdEvent::OnRewardedAdDismiss);
        onEnded(result);
    });
}

bool AdManager::ShowInterstitialIfNeed(const QString& tag, ModeType gameMode)
{
    if (IsFreeOfAds())
        return false;
    const User& me = App::Instance()->GetMyUser();
    const Params& params = App::Instance()->GetParams();
    const bool isDue = gameMode == ModeType::TRIVIA_BATTLE ? me.totalMatchCount > params.show_ads_match_threshold
        : gameMode == ModeType::ZINDLE_MODE && me.totalVersusMatch > params.show_ads_zindle_threshold;
    if (!isDue || mIsShowing || !AdService::Get().IsReady(AdType::INTERSTITIAL)) {
        Load(AdType::INTERSTITIAL);
        Tell(&IAdEvent::OnInterstitialAdDismiss);
        return false;
    }
    Tell(&IAdEvent::OnInterstitialAdShown);
    Show(AdType::INTERSTITIAL, tag, [this](AdResult) { Tell(&IAdEvent::OnInterstitialAdDismiss); });
    return true;
}

// The connection stays open during an ad. If it was lost all the same, it is opened again afterwards.
void AdManager::Show(AdType type, const QString& tag, std::function<void(AdResult)> onEnded)
{
    mIsShowing = true;
    showAfterLoad = false;
    App::Instance()->SetPauseForAd(true);
    AdService::Get().Show(type, tag, [ads = QPointer(this), type, onEnded](AdResult result) {
        if (!ads)
            return;
        ads->mIsShowing = false;
        ads->Load(type);
        TryToConnectToWebSocket();
        App::Instance()->SetPauseForAd(false);
        onEnded(result);
    });
}

void AdManager::SayThatNoneIsReady()
{
    showAfterLoad = true;
    mAlert = AlertPopup::ShowMessage(LocalizationManager::GetString(Strings::REWARDED_VIDEO_DISMISS_ALERT));
}

void AdManager::TryToConnectToWebSocket()
{
    const Scenes scene = ScenesManager::Instance()->GetActiveScene();
    if (scene != Scenes::SPLASH && scene != Scenes::LOGIN)
        App::Instance()->ConnectToWebSocket();
}

bool AdManager::IsFreeOfAds()
{
    const double endsAt = App::Instance()->GetMyUser().noAdsEndsAt;
    return endsAt == -1 || endsAt > App::Instance()->GetServerTime();
}

// ---- Listeners

// A screen that closes no longer waits for a video. The alert which says that none is ready is an exception: the screen beneath it still waits.
void AdManager::RemoveListener(IAdEvent* listener)
{
    mListeners.Remove(listener);
    if (listener != mAlert.data())
        showAfterLoad = false;
}

void AdManager::Tell(void (IAdEvent::*event)())
{
    mListeners.ForEach([event](IAdEvent* listener) { (listener->*event)(); });
}
