#pragma once
#include "core/BaseLayout.h"

struct TrophyRoadCategoryChangeItemData;

// The joint between two categories of the trophy road.
class TrophyRoadCategoryChangeItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr double HEIGHT = 270;
    void SetData(const TrophyRoadCategoryChangeItemData& data);

private:
    View imgBotBack{this, "imgBotBack"};
    View imgTopBack{this, "imgTopBack"};
    Slider rtBar{this, "rtBar"};
    Slider rtBestTrophyBar{this, "rtBestTrophyBar"};
};
