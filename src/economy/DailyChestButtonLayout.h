#pragma once
#include "core/BaseLayout.h"

// The button of the daily chest: how far the score of the matches has filled its current step.
class DailyChestButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    // Shows the bar as it was before the last `deltaScore` points.
    void RefreshChestBar(int deltaScore);
    void AnimateBarWithDelta(int deltaScore);       // lets the bar rise by the last `deltaScore` points

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    void UpdateBar(int currentScore, int nextRewardScore);

    Button btnOpenChestPopup{this, "btnOpenChestPopup"};
    Slider rtBar{this, "rtBar"};
    Label txtBar{this, "txtBar"};
    View goClaim{this, "goClaim"};
};
