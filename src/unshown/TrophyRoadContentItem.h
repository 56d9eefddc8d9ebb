#pragma once
#include "core/BaseLayout.h"
#include "progress/TrophyRoadReward.h"

// The reward of a trophy road's step on its own, of whatever kind it is.
class TrophyRoadContentItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const TrophyRoadItemData& step, bool isClaimable);

private:
    TrophyRoadReward mReward{this};
};
