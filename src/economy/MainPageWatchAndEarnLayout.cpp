#include "economy/MainPageWatchAndEarnLayout.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "core/Constants.h"
#include "economy/VideoPromoPopup.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"

namespace {
constexpr int RICH = 2000;      // coins
}

void MainPageWatchAndEarnLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnRewarded, [this] { VideoPromoPopup::CanWatch() ? VideoPromoPopup::Open() : CheckRewards(); });
}

void MainPageWatchAndEarnLayout::CheckRewards()
{
    const User& user = AppPlayer::Instance()->GetMyUser();
    const WatchEarnParams params = AppConfig::Instance()->GetParams().GetWatchEarnParams();
    View(this).SetActive(user.watch_earn.available && user.watch_earn.used_count < params.benefit_count && user.coinCount < RICH);
    timeContainer.SetActive(!VideoPromoPopup::CanWatch());
    txtRemainingTime.SetText(Constants::SetRemainingTimeText(Clock::FromServer(user.watch_earn.available_at)).trimmed());
}

QML_CLASS(MainPageWatchAndEarnLayout)
#include "moc_MainPageWatchAndEarnLayout.cpp"
