#pragma once
#include "ui/question/TimerLayout.h"

// The countdown of a duel's question. It also tells which question of the round it is.
class VersusTimerLayout : public TimerLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    VersusTimerLayout* SetStage(int stage) override;
};
