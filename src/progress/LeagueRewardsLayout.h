#pragma once
#include "core/BaseLayout.h"

struct LeagueReward;

// What the last season has brought.
class LeagueRewardsLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const LeagueReward& reward);

private:
    Label txtReward{this, "txtReward"};
    Image imgReward{this, "imgReward"};
    View mRewardLight{this, "mRewardLight"};
};
