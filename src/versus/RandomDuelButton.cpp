#include "versus/RandomDuelButton.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "economy/EnergyEvents.h"
#include "economy/EnergyRefillPopup.h"
#include "ui/SmallCurrencyAnimation.h"
#include "versus/MatchUp.h"

namespace {
constexpr double COST_SHOWN = 0.5;
}

void RandomDuelButton::FindOpponent()
{
    if (IsPaying())
        return;
    if (MatchUp::OpenWaiting())
        return Log("existing_match");
    const int cost = AppConfig::Instance()->GetParams().v1_random_energy_cost;
    if (AppPlayer::Instance()->GetMyUser().energyCount < cost) {
        Log("not_enough_energy");
        return EnergyRefillPopup::Open();
    }
    SmallCurrencyAnimation::Create(*this)->SetData({.deltaEnergy = -cost});
    EnergyEvents::RANDOM_BUTTON_CLICKED_EVENT.Send();
    mPaying = Tween::Delay(Item(), COST_SHOWN, [this] {
        mPaying = 0;
        Log("new_match");
        MatchUp::FindOpponent();
    });
}

void RandomDuelButton::Cancel()
{
    if (!IsPaying())
        return;
    Tween::Cancel(std::exchange(mPaying, 0));
    AppPlayer::Instance()->TellMyUser(true);
}

void RandomDuelButton::Log(const char* what) const
{
    AnalyticsManager::Instance()->LogEvent(mClickedEvent, what);
}
