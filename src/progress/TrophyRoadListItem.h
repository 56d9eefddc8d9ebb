#pragma once
#include "progress/BaseTrophyRoadItem.h"
#include "progress/TrophyRoadReward.h"

// A row of the trophy road.
class TrophyRoadListItem : public BaseTrophyRoadItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const TrophyRoadItemData& data);

private:
    TrophyRoadReward mReward{this};
};
