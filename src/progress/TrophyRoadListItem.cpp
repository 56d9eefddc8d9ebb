#include "progress/TrophyRoadListItem.h"
#include "engine/QmlClass.h"

void TrophyRoadListItem::SetData(const TrophyRoadItemData& data)
{
    mReward.SetData(data, data.Claimed() || data.Active());
    SetBaseItemData(data);
}

QML_CLASS(TrophyRoadListItem)
#include "moc_TrophyRoadListItem.cpp"
