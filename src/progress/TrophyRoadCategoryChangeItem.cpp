#include "progress/TrophyRoadCategoryChangeItem.h"
#include "app/App.h"
#include "engine/QmlClass.h"
#include "progress/TrophyRoadLook.h"

void TrophyRoadCategoryChangeItem::SetData(const TrophyRoadCategoryChangeItemData& data)
{
    const User& me = App::Instance()->GetMyUser();
    imgBotBack.SetColor(TrophyRoadLook::GetLaneColor(data.CategoryFrom));
    imgTopBack.SetColor(TrophyRoadLook::GetLaneColor(data.CategoryTo));
    rtBar.SetValue(me.trophyCount >= data.Trophy);
    rtBestTrophyBar.SetValue(me.bestTrophyCount >= data.Trophy);
}

QML_CLASS(TrophyRoadCategoryChangeItem)
#include "moc_TrophyRoadCategoryChangeItem.cpp"
