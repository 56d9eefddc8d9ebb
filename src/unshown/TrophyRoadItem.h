#pragma once
#include "progress/BaseTrophyRoadItem.h"

class TrophyRoadContentItem;

// A row of the trophy road that can show a reward of any kind, and so be used again for every other step.
class TrophyRoadItem : public BaseTrophyRoadItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    static TrophyRoadItem* Create(const View& parent);
    void SetData(const TrophyRoadItemData& data);
    void HighlightAnim();

private:
    Widget<TrophyRoadContentItem> mItem{this, "mItem"};
    View mBox{this, "imgContentBg"};
};
