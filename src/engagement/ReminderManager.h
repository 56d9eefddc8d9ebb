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

// Decides which popup is put in front of the player after a match and at home, and shows them strictly one after another:
// each says OnReminderClosed when it closes. How often each kind comes is kept on the device, by its own clock.
class ReminderManager : public QObject, public BaseManager<ReminderManager>, private EventListener, private IAdEvent,
                        private WebSocketListener, private IRateSucceedEvent
{
public:
    // What shows the reminders of other areas; the constructor sets them. Nobody is reminded of what is not set.
    struct Popups
    {
        std::function<void(const LevelUpData&)> levelUp;
        std::function<void(const VXProduct&)> offer;
        std::function<void(std::function<void(bool)> onClose)> videoPromo;      // with true the player's turn still waits
        std::function<void()> wheel;
        std::function<void()> event;
        std::function<void(const LeagueReward&, std::function<void()> onClose)> leagueReward;
    } popups;

    ReminderManager();
    ~ReminderManager() override;

    // ---- After a match
    bool CheckGameEndPopup(const MyGameEndData& myGameEndData, IGameEndPopupHandler* handler);     // whether there is a gain to show
    void LevelUp(const LevelUpData& levelUpData);                                       // waits for the end of the match
    void CheckGameEndReminders();
    void CheckGameEndOffers();
    bool CheckVersusWatchEarnReminder(std::function<void(bool)> onPopupClose);          // after a turn of a duel

    // ---- At home
    void CheckReminderPopups();                     // one offer, or one video or wheel, or one event; none while it still waits
    // It comes before all that is queued, as soon as nothing covers the page. onComplete runs in any case.
    void CheckLastLeagueReward(std::function<void()> onComplete);
    void CheckRateUs();

    void OnReminderClosed(double delayForNextPopup);
    bool IsShowingReminder() const { return isShowingReminder || mIsHeld; }         // or about to show the next one
    void HoldNextReminder() { mIsHeld = true; }             // until it is released, or a new scene begins
    void ReleaseNextReminder();

private:
    struct Reminder
    {
        std::string_view kind;                      // of those that come now and then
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
    TweenId mPause = 0;                             // between two reminders
    QList<std::function<void()>> mAfterSeason;      // what follows its result, while that waits
    TweenId mSeason = 0;
    std::optional<LevelUpData> mLevelUpData;
    std::shared_ptr<UnseenGain> mLevelUpGain;       // which its popup is about to play
    QString mPlayReviewInfo;                        // the ticket with which the device asks for a rating
    bool mIsAdOfMatchEnd = false;                   // covers the results
};
