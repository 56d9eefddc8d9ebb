#pragma once
#include "core/BaseLayout.h"
#include "ui/CountDown.h"

// A picture of the question of the day with a button that opens its screen. It also shows how long the question stays open, or when
// the next free one comes.
class QodEventItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateUI();
    void AddListener(std::function<void()> onClick) { mOnPlayClicked = std::move(onClick); }      // called after the button has opened the screen of the question

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    Label txtHeader{this, "txtHeader"};
    View lblTimer{this, "lblTimer"};
    View purpleTimerBG{this, "purpleTimerBG"};          // shown while a question is open
    CountDown txtTimer{this, "txtTimer"};
    Button btnPlay{this, "btnPlay"};
    std::function<void()> mOnPlayClicked;
};
