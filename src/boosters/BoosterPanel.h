#pragma once
#include "core/BaseController.h"
#include "protocol/UsedBoosters.h"

class TimerLayout;

// The phase between two questions. The game scene's controller drives it with the match's messages.
class BoosterPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData() {}                           // from the running match, before every phase and every question
    void PrepareForNewGame() {}
    void PrepareForNextBoosterSelection() { StartTimer(); }
    void PrepareForReconnection();

    QList<UsedBoosterData> usedBoosters;        // in this phase, by anybody

private:
    void StartTimer();

    Widget<TimerLayout> mTimerLayout{this, "mTimerLayout"};
};
