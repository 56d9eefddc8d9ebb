#include "app/EnergyTimerManager.h"
#include "app/App.h"

void EnergyTimerManager::CheckEnergy()
{
    App* app = App::Instance();
    Stop();
    if (!app || app->GetMyUser().uid.isEmpty() || app->GetParams().energy_capacity == 0) {
        mTimer = Tween::Delay(this, 2, [this] { CheckEnergy(); });
        return;
    }
    if (app->GetMyUser().energyCount >= app->GetParams().energy_capacity)
        return;
    mTimer = Tween::Repeat(this, 0.2, [this] { Tick(); });
    Tick();
}

void EnergyTimerManager::SpendDownTo(int energy)
{
    App* app = App::Instance();
    User& user = app->GetMyUser();
    if (user.energyCount >= app->GetParams().energy_capacity)
        user.lastEnergyAt = app->GetServerTime();
    user.energyCount = energy;
}

void EnergyTimerManager::Tick()
{
    App* app = App::Instance();
    const Params& params = app->GetParams();
    User& user = app->GetMyUser();
    const double step = qMax(1, params.energy_renew_min) * 60.0, now = app->GetServerTime();
    if (user.lastEnergyAt <= 0 || user.lastEnergyAt > now)      // unknown, or from a wrong clock: counts from now
        user.lastEnergyAt = now;
    const int left = int(std::ceil(user.lastEnergyAt + step - now));
    if (left > 0) {
        if (std::exchange(mRemainingSeconds, left) != left)
            ENERGY_TIMER_REFRESH_EVENT.Send(left);
        return;
    }
    // What came due while the game was away arrives at once.
    const double steps = 1 + std::floor(-left / step);
    user.energyCount = int(qMin(double(params.energy_capacity), user.energyCount + steps * params.energy_renew_amount));
    user.lastEnergyAt += steps * step;
    app->TellMyUser();          // calls CheckEnergy again
    ENERGY_TIMER_COMPLETE_EVENT.Send();
}

void EnergyTimerManager::Stop()
{
    Tween::Cancel(mTimer);
    mRemainingSeconds = 0;
}
