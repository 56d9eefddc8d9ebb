#pragma once
#include "core/BaseLayout.h"
#include "ui/CountDown.h"

// The home page's button of the question of the day. While a question is open, it shows the time that is left to answer; after the
// day's last question, it shows when the next one comes.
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
