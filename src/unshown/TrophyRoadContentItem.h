#pragma once
#include "core/BaseLayout.h"
#include "progress/TrophyRoadReward.h"

// The reward of one step of the trophy road, of any kind.
class TrophyRoadContentItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const TrophyRoadItemData& step, bool isClaimable);

private:
    TrophyRoadReward mReward{this};
};
