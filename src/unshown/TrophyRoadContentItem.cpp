#include "unshown/TrophyRoadContentItem.h"
#include "engine/QmlClass.h"
#include "protocol/Catalogues.h"

void TrophyRoadContentItem::SetData(const TrophyRoadItemData& step, bool isClaimable)
{
    View(this).SetProperty("isCover", step.item_type == ItemType::COVER_IMAGE);
    View(this).SetProperty("isPack", step.item_type == ItemType::EMOTE_PACK);
    mReward.SetData(step, isClaimable);
}

QML_CLASS(TrophyRoadContentItem)
#include "moc_TrophyRoadContentItem.cpp"
