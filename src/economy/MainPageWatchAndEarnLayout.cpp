#include "economy/MainPageWatchAndEarnLayout.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "engine/QmlClass.h"
#include "ui/ComingSoon.h"

namespace {
constexpr int RICH = 2000;      // coins
}

void MainPageWatchAndEarnLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnRewarded, [] { ComingSoon::Show("VideoPromoPopup"); });
}

void MainPageWatchAndEarnLayout::CheckRewards()
{
    const User& user = AppPlayer::Instance()->GetMyUser();
    const WatchEarnParams params = AppConfig::Instance()->GetParams().GetWatchEarnParams();
    View(this).SetActive(user.watch_earn.available && user.watch_earn.used_count < params.benefit_count && user.coinCount < RICH);
}

QML_CLASS(MainPageWatchAndEarnLayout)
#include "moc_MainPageWatchAndEarnLayout.cpp"
