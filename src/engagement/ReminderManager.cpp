#include "engagement/ReminderManager.h"
#include "app/App.h"
#include "app/UnseenGain.h"
#include "core/BaseSceneController.h"
#include "core/ScenesManager.h"
#include "economy/AdManager.h"
#include "economy/VideoPromoPopup.h"
#include "economy/WheelOfFortunePopup.h"
#include "engagement/EventReminderPopup.h"
#include "engagement/OfferReminder.h"
#include "engine/Clock.h"
#include "match/GameEndPanel.h"
#include "progress/LeaderboardPanel.h"
#include "progress/LeaguePromotionPopup.h"
#include "progress/LevelUpPopup.h"
#include "protocol/WebSocketManager.h"
#include "shop/SpecialOfferSinglePopup.h"
#include <QRandomGenerator>

namespace {
constexpr double PAUSE = 1.5;                   // after a reminder, if OnReminderClosed() gets a negative time
constexpr double LOOKS_EVERY = 0.1;             // seconds between two checks whether the season's result can be shown
constexpr int RICH_COINS = 2000, RICH_GEMS = 100;               // after a match, a player who has more gets no offer
constexpr int POOR_COINS = 500, POOR_GEMS = 20;                 // after a turn of a duel, a player who has more is offered no video

using Table = QMap<QString, int>;

Table Load(PreferenceKey key)
{
    return PreferenceHelper::GetData<Table>(key).value_or(Table());
}

int Now()
{
    return int(Clock::Utc().toSecsSinceEpoch());
}

// A stored time in the future counts as due: the device's clock was ahead, or an earlier version stored local time.
bool IsDue(const char* kind, int now, int interval, int usualInterval)
{
    const int shownAt = Load(PreferenceKey::REMINDER_SHOWN_AT).value(kind);
    return shownAt > now || now >= shownAt + (interval > 0 ? interval : usualInterval);
}

void Note(const char* kind, int now)
{
    Table shownAts = Load(PreferenceKey::REMINDER_SHOWN_AT);
    shownAts[kind] = now;
    Extension::SaveData(shownAts, PreferenceKey::REMINDER_SHOWN_AT);
}

const User& GetMyUser() { return AppPlayer::Instance()->GetMyUser(); }
const Params& GetParams() { return AppConfig::Instance()->GetParams(); }
}

ReminderManager::ReminderManager()
{
    popups.levelUp = LevelUpPopup::Open;
    popups.offer = SpecialOfferSinglePopup::Open;
    popups.videoPromo = VideoPromoPopup::Open;
    popups.wheel = WheelOfFortunePopup::Open;
    popups.event = EventReminderPopup::Open;
    popups.leagueReward = LeaguePromotionPopup::Open;
    EventManager::Instance()->AddListener(this);
    AdManager::Instance()->AddListener(this);
    WebSocketManager::Instance()->AddListener(this);
}

ReminderManager::~ReminderManager()
{
    if (EventManager* events = EventManager::Instance())
        events->RemoveListener(this);
    if (AdManager* ads = AdManager::Instance())
        ads->RemoveListener(this);
    if (WebSocketManager* sockets = WebSocketManager::Instance())
        sockets->RemoveListener(this);
}

// ---- One after another

void ReminderManager::Queue(std::string_view kind, std::function<void()> show)
{
    mReminderQueue.enqueue({kind, std::move(show)});
    NextReminder();
}

bool ReminderManager::IsWaiting(std::string_view kind) const
{
    return std::any_of(mReminderQueue.begin(), mReminderQueue.end(), [kind](const Reminder& reminder) { return reminder.kind == kind; });
}

void ReminderManager::NextReminder()
{
    if (isShowingReminder || mIsHeld || mIsAdOfMatchEnd || !mAfterSeason.isEmpty() || mReminderQueue.isEmpty())
        return;
    isShowingReminder = true;
    mReminderQueue.dequeue().show();
}

void ReminderManager::OnReminderClosed(double delayForNextPopup)
{
    Tween::Cancel(mPause);
    mPause = Tween::Delay(this, delayForNextPopup < 0 ? PAUSE : delayForNextPopup, [this] {
        isShowingReminder = false;
        NextReminder();
    });
}

void ReminderManager::ReleaseNextReminder()
{
    mIsHeld = false;
    NextReminder();
}

// The popups of the old scene are gone: nothing is shown any more, and nothing waits.
void ReminderManager::ResetForNewScene()
{
    Tween::Cancel(mPause);
    Tween::Cancel(mNextSeasonCheck);
    mReminderQueue.clear();
    mAfterSeason.clear();
    mLevelUpGain.reset();
    isShowingReminder = mIsHeld = false;
}

void ReminderManager::OnEventReceive(int e, const QVariantList&)
{
    if (e == BaseSceneController::SCENE_STARTED_EVENT)
        ResetForNewScene();
    // The player leaves the results for home, the lobby or the next match: no popup comes in between.
    if (e == GameEndPanel::GAME_END_PANEL_FRIENDLY_GAME_ENDED || e == GameEndPanel::GAME_END_PANEL_GO_HOME_PAGE) {
        mReminderQueue.clear();
        mIsAdOfMatchEnd = false;
    }
}

// ---- After a match

bool ReminderManager::CheckGameEndPopup(const MyGameEndData& myGameEndData, IGameEndPopupHandler* handler)
{
    const DeltaTrophyData& delta = myGameEndData.deltaTrophyData;
    if (delta.delta_coin <= 0 && delta.delta_trophy <= 0)
        return false;
    Queue({}, [myGameEndData, handler] {
        GameEndPopup* popup = BaseLayout::CreatePopup<GameEndPopup>(true)->SetData(myGameEndData, handler);
        popup->Show();
        if (GetMyUser().totalMatchCount < 2)
            popup->ShowYouAreReadyTutorial();
        else
            popup->ShowRewardMultiplier(myGameEndData.deltaTrophyData.can_multiply_reward);
    });
    return true;
}

void ReminderManager::LevelUp(const LevelUpData& levelUpData)
{
    mLevelUpData = levelUpData;
    mLevelUpGain = std::make_shared<UnseenGain>(AppPlayer::GetGain(levelUpData.reward));
}

// mLevelUpData stays until its popup opens. If a new scene clears the queue before that, the popup comes after the next match.
void ReminderManager::CheckGameEndReminders()
{
    if (mLevelUpData && popups.levelUp)
        Queue({}, [this] {
            if (const auto levelUp = std::exchange(mLevelUpData, {}))
                popups.levelUp(*levelUp);
            else
                OnReminderClosed(0);        // two matches have queued this popup: it has shown the level already
            mLevelUpGain.reset();
        });
}

void ReminderManager::CheckGameEndOffers()
{
    const User& me = GetMyUser();
    if (me.totalMatchCount != 0 && me.coinCount <= RICH_COINS && me.gemCount <= RICH_GEMS)
        CheckIAPReminders(Now());
}

void ReminderManager::OnInterstitialAdShown()
{
    const Scenes scene = ScenesManager::Instance()->GetActiveScene();
    const auto duel = AppVersus::Instance()->GetVersusMatchData();
    mIsAdOfMatchEnd = scene == Scenes::GAME || (scene == Scenes::VERSUS && duel && IsFinished(duel->vs_state));
}

void ReminderManager::OnInterstitialAdDismiss()
{
    if (!std::exchange(mIsAdOfMatchEnd, false))
        return;
    CheckGameEndOffers();
    NextReminder();
}

bool ReminderManager::CheckVersusWatchEarnReminder(std::function<void(bool)> onPopupClose)
{
    const User& me = GetMyUser();
    const int now = Now();
    const bool isAvailable = popups.videoPromo && VideoPromoPopup::CanWatch() && me.coinCount <= POOR_COINS && me.gemCount <= POOR_GEMS;
    if (!isAvailable || IsWaiting("Promo") || !IsDue("VersusWatchEarn", now, GetParams().promo_reminder_interval, 600))
        return false;
    Queue("Promo", [this, now, onPopupClose] {
        popups.videoPromo(onPopupClose);
        Note("VersusWatchEarn", now);
        Note("Promo", now);
    });
    return true;
}

// ---- At home

void ReminderManager::CheckReminderPopups()
{
    const int now = Now();
    if (GetMyUser().totalMatchCount == 0 || CheckIAPReminders(now) || AppMatches::Instance()->GetTotalMatchCountAtSession() == 0)
        return;
    if (!CheckRewardedReminders(now))
        CheckEventReminders(now);
}

bool ReminderManager::CheckIAPReminders(int now)
{
    if (IsWaiting("IAP"))
        return true;
    if (!popups.offer || !IsDue("IAP", now, GetParams().iap_reminder_interval, 3600))
        return false;
    OfferReminder::ShownCounts counts = Load(PreferenceKey::IAP_REMINDER_SHOWN_COUNTS);
    const VXProduct* product = OfferReminder::Choose(GetMyUser().campaigns, AppConfig::Instance()->GetProductsData().products, counts);
    if (!product)
        return false;
    Queue("IAP", [this, now, counts, product = *product]() mutable {
        popups.offer(product);
        Note("IAP", now);
        ++counts[product.product_id];
        Extension::SaveData(counts, PreferenceKey::IAP_REMINDER_SHOWN_COUNTS);
    });
    return true;
}

bool ReminderManager::CheckRewardedReminders(int now)
{
    if (IsWaiting("Promo"))
        return true;
    if (!IsDue("Promo", now, GetParams().promo_reminder_interval, 600))
        return false;
    QList<std::function<void()>> candidates;
    if (popups.videoPromo && GetMyUser().coinCount < RICH_COINS && VideoPromoPopup::CanWatch())
        candidates.append([this] { popups.videoPromo({}); });
    if (popups.wheel && WheelOfFortunePopup::HasSpins() && GetMyUser().dailyBonusData.can_claim)
        candidates.append(popups.wheel);
    if (candidates.isEmpty())
        return false;
    Queue("Promo", [now, show = candidates[QRandomGenerator::global()->bounded(int(candidates.size()))]] {
        show();
        Note("Promo", now);
    });
    return true;
}

bool ReminderManager::CheckEventReminders(int now)
{
    if (IsWaiting("Event"))
        return true;
    const QodData& question = AppMatches::Instance()->GetQodData();
    if (!popups.event || !question.is_available || question.played_count != 0 || !IsDue("Event", now, GetParams().event_reminder_interval, 600))
        return false;
    Queue("Event", [this, now] {
        popups.event();
        Note("Event", now);
    });
    return true;
}

// ---- The result of a season

void ReminderManager::CheckLastLeagueReward(std::function<void()> onComplete)
{
    mAfterSeason.append(std::move(onComplete));
    ShowLastLeagueReward();
}

void ReminderManager::ShowLastLeagueReward()
{
    Tween::Cancel(mNextSeasonCheck);
    const auto reward = GetMyUser().last_league_reward;
    const bool isDue = reward && popups.leagueReward;
    if (isDue && !CanShowLastLeagueReward()) {
        mNextSeasonCheck = Tween::Delay(this, LOOKS_EVERY, [this] { ShowLastLeagueReward(); });
        return;
    }
    const auto goOn = [after = std::exchange(mAfterSeason, {})] {
        for (const auto& next : after)
            next();
    };
    if (isDue) {
        isShowingReminder = true;
        popups.leagueReward(*reward, goOn);
    } else {
        goOn();
        NextReminder();
    }
}

// The season's result may open over the leaderboard, whose new table it explains, but over no other dialog or panel. Over the page itself
// it waits while reminders are held.
bool ReminderManager::CanShowLastLeagueReward() const
{
    if (isShowingReminder || ScenesManager::Instance()->GetActiveScene() != Scenes::MAIN)
        return false;
    const BaseLayout* cover = BaseSceneController::GetTopCover();
    return cover ? qobject_cast<const LeaderboardPanel*>(cover) != nullptr : !mIsHeld;
}
