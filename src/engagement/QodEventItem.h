#pragma once
#include "core/BaseLayout.h"
#include "ui/CountDown.h"

// The poster of the question of the day, with the way to it and the time until the next free one.
class QodEventItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateUI();
    void AddListener(std::function<void()> onClick) { mOnPlayClicked = std::move(onClick); }      // after the question has opened

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    Label txtHeader{this, "txtHeader"};
    View lblTimer{this, "lblTimer"};
    View purpleTimerBG{this, "purpleTimerBG"};          // while a question is open
    CountDown txtTimer{this, "txtTimer"};
    Button btnPlay{this, "btnPlay"};
    std::function<void()> mOnPlayClicked;
};
