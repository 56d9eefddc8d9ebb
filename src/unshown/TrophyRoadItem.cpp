#include "unshown/TrophyRoadItem.h"
#include "core/Constants.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "unshown/TrophyRoadContentItem.h"

TrophyRoadItem* TrophyRoadItem::Create(const View& parent)
{
    return FromTemplate<TrophyRoadItem>("Prefabs/Items/TrophyRoadItem", parent);
}

void TrophyRoadItem::SetData(const TrophyRoadItemData& data)
{
    Tween::CancelAll(mBox.Item());
    mItem->SetData(data, data.Claimed() || data.Active());
    SetBaseItemData(data);
}

void TrophyRoadItem::HighlightAnim()
{
    Tween::Color(mBox, Constants::BASE_YELLOW_COLOR, 0.5).PingPong(2);
}

QML_CLASS(TrophyRoadItem)
#include "moc_TrophyRoadItem.cpp"
