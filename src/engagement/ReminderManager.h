#pragma once
#include "core/BaseManager.h"
#include "core/EventManager.h"
#include "engagement/RateUsPopup.h"
#include "engine/Tween.h"
#include "platform/IAdEvent.h"
#include "protocol/EconomyMessages.h"
#include "protocol/VXProduct.h"
#include "protocol/WebSocketListener.h"
#include <QQueue>

class IGameEndPopupHandler;
class UnseenGain;
struct LeagueReward;
struct MyGameEndData;

// Decides which popups remind the player of something after a match and at home, and shows them one after another: each calls
// OnReminderClosed() when it closes. The device stores when each kind was last shown, by the device's clock.
class ReminderManager : public QObject, public BaseManager<ReminderManager>, private EventListener, private IAdEvent,
                        private WebSocketListener, private IRateSucceedEvent
{
public:
    // The functions that open the popups. The constructor sets them all; a popup without its function is never shown.
    struct Popups
    {
        std::function<void(const LevelUpData&)> levelUp;
        std::function<void(const VXProduct&)> offer;
        std::function<void(std::function<void(bool)> onClose)> videoPromo;      // onClose(true): the player has watched the video
        std::function<void()> wheel;
        std::function<void()> event;
        std::function<void(const LeagueReward&, std::function<void()> onClose)> leagueReward;
    } popups;

    ReminderManager();
    ~ReminderManager() override;

    // ---- After a match
    bool CheckGameEndPopup(const MyGameEndData& myGameEndData, IGameEndPopupHandler* handler);     // false: the match has brought no gain to show
    void LevelUp(const LevelUpData& levelUpData);                                       // kept until CheckGameEndReminders() shows it
    void CheckGameEndReminders();
    void CheckGameEndOffers();
    bool CheckVersusWatchEarnReminder(std::function<void(bool)> onPopupClose);          // call it after a turn of a duel; false: no popup comes

    // ---- At home
    void CheckReminderPopups();                     // shows one at most: an offer, else a video or the wheel, else an event
    // Shows the result of the last season, if it is new: before all queued reminders, and as soon as nothing covers the page.
    // `onComplete` is called when the result has closed, or at once if there is none.
    void CheckLastLeagueReward(std::function<void()> onComplete);
    void CheckRateUs();

    void OnReminderClosed(double delayForNextPopup);
    bool IsShowingReminder() const { return isShowingReminder || mIsHeld; }         // true also in the pause after a reminder, and while reminders are held
    void HoldNextReminder() { mIsHeld = true; }             // shows none until ReleaseNextReminder() or a new scene
    void ReleaseNextReminder();

private:
    struct Reminder
    {
        std::string_view kind;                      // "IAP", "Promo" or "Event"; empty: the reminder has no interval
        std::function<void()> show;
    };

    void Queue(std::string_view kind, std::function<void()> show);
    bool IsWaiting(std::string_view kind) const;
    void NextReminder();
    void ResetForNewScene();
    void ShowLastLeagueReward();
    bool CanShowLastLeagueReward() const;
    bool CheckIAPReminders(int now);
    bool CheckRewardedReminders(int now);
    bool CheckEventReminders(int now);
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnInterstitialAdShown() override;
    void OnInterstitialAdDismiss() override;

    // ---- The game's rating (ReminderRateUs.cpp)
    static bool IsRateRewarded();
    static void NoteRateRewarded();
    void SendAndoridRateReviewFlowRequest(int matchCount);
    void ShowRateUs(int matchCount);
    void OnRateSucceed() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

    QQueue<Reminder> mReminderQueue;
    bool isShowingReminder = false, mIsHeld = false;
    TweenId mPause = 0;                             // the pause after a reminder
    QList<std::function<void()>> mAfterSeason;      // called when the season's result has closed, or when there is none
    TweenId mNextSeasonCheck = 0;
    std::optional<LevelUpData> mLevelUpData;
    std::shared_ptr<UnseenGain> mLevelUpGain;       // hides the reward from the shown balances until the popup opens
    QString mPlayReviewInfo;                        // ReviewService's ticket, needed to ask for a rating
    bool mIsAdOfMatchEnd = false;                   // an advertisement covers the results of a match: reminders wait
};
