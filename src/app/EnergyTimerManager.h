#pragma once
#include "core/BaseManager.h"
#include "core/Event.h"
#include "engine/Tween.h"

// Counts down to the next energy while the player has less than he can hold, and adds it when it is due.
class EnergyTimerManager : public QObject, public BaseManager<EnergyTimerManager>
{
public:
    inline static const Event<int> ENERGY_TIMER_REFRESH_EVENT;                      // the seconds left, each second
    inline static const Event<> ENERGY_TIMER_COMPLETE_EVENT;

    void CheckEnergy();
    static void SpendDownTo(int energy);            // if energy was full, the countdown begins now
    int GetRemainingSeconds() const { return mRemainingSeconds; }

private:
    void Tick();
    void Stop();

    TweenId mTimer = 0;
    int mRemainingSeconds = 0;
};
