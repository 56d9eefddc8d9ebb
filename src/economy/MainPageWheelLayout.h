#pragma once
#include "core/BaseLayout.h"

// The button of the wheel of fortune, with a mark for the kind of spin that is waiting. Without one, the home page hides it.
class MainPageWheelLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateUI();

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    Button btnWheelOfFortune{this, "btnWheelOfFortune"};
    View btnSpin{this, "btnSpin"};                      // free
    View btnRewardedSpin{this, "btnRewardedSpin"};      // for a video
};
