#pragma once
#include "progress/BaseTrophyRoadItem.h"

class TrophyRoadContentItem;

// A step of the trophy road that shows rewards of every kind, and so can stand alone or be one step after another.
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
