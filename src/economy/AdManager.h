#pragma once
#include "core/BaseManager.h"
#include "engine/ListenerList.h"
#include "platform/AdService.h"
#include "platform/IAdEvent.h"
#include <QPointer>

class AlertPopup;
enum class ModeType;

// Rewarded videos and interstitials. What a video earns is up to who asked for it:
//
//     AdManager::Instance()->ShowVideo("energy", [](AdResult result) {
//         if (result == AdResult::WATCHED)
//             App::Instance()->owedClaims.Owe(WebSocketDataType::CLAIM_VIDEO_ENERGY_REWARD_REQUEST);
//     });
//
// The answer comes once, when the game is visible again, also when the screen that asked has closed meanwhile.
class AdManager : public QObject, public BaseManager<AdManager>
{
public:
    AdManager();

    bool IsVideoReady();                        // if none is, it starts to load one
    void ShowVideo(const QString& reason, std::function<void(AdResult)> onEnded);       // if no video is ready, the player is told, and `onEnded` gets FAILED
    // Shows an interstitial after a match, unless the player is new or has bought a time without ads. Tells whether one shows.
    bool ShowInterstitialIfNeed(const QString& tag, ModeType gameMode);

    void AddListener(IAdEvent* listener) { mListeners.Add(listener); }
    void RemoveListener(IAdEvent* listener);
    void ContinueAdProcess() {}                 // called when the player is signed in again after an advertisement, which needs nothing then

    bool mIsAskedUserConsent = true;        // false: the law wants the player to be asked, and nobody has yet

private:
    struct Loading
    {
        bool isAsked = false;
        int failures = 0;
        int nextTry = 0;
    };

    void Start();
    void Load(AdType type);
    void OnLoaded(AdType type, bool isLoaded);
    void Show(AdType type, const QString& tag, std::function<void(AdResult)> onEnded);
    void SayThatNoneIsReady();
    void Tell(void (IAdEvent::*event)());
    static bool IsFreeOfAds();
    static void TryToConnectToWebSocket();

    ListenerList<IAdEvent> mListeners;
    Loading mLoadings[2];
    bool mIsShowing = false;
    bool showAfterLoad = false;             // a video was asked for when none was ready: the next one that is loaded raises OnRewardedAdLoaded
    QPointer<AlertPopup> mAlert;
};
