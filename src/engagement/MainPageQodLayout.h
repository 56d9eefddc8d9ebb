#pragma once
#include "core/BaseLayout.h"
#include "ui/CountDown.h"

// The button of the question of the day: one that is open runs out, and after the last one the next is some time away.
class MainPageQodLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateUI();

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    Button btnPlay{this, "btnPlay"};
    View timerBG{this, "timerBG"};
    CountDown txtTimer{this, "txtTimer"};
};
