#pragma once
#include "core/BaseLayout.h"

struct Reward;

// A prize on the wheel of fortune. The better it is, the more its slice stands out.
class WheelSlice : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetReward(const Reward& reward);

private:
    Image imgSlice{this, "imgSlice"};
    Image imgReward{this, "imgReward"};
    Label txtRewardAmount{this, "txtRewardAmount"};
};
