#include "mainscene/MainPageTrophyRoad.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/RewardLook.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
const TrophyRoadItemData* FindStep(int id)
{
    return Extension::Find(App::Instance()->GetTrophyRoadData().trophy_road, &TrophyRoadItemData::id, id);
}

const TrophyRoadItemData* GetNextStep()
{
    return FindStep(App::Instance()->GetMyUser().trophyRoadId + 1);
}
}

// ---- The bar

double MainPageTrophyRoad::Way::Fill(double trophies) const
{
    if (to <= from)
        return trophies >= to ? 1 : 0;
    return qBound(0.0, (trophies - from) / (to - from), 1.0);
}

MainPageTrophyRoad::Way MainPageTrophyRoad::GetWay()
{
    const User& user = App::Instance()->GetMyUser();
    const TrophyRoadItemData* previous = FindStep(user.trophyRoadId - 1);
    const TrophyRoadItemData* next = GetNextStep();
    return {previous ? previous->trophy : 0, next ? next->trophy : user.bestTrophyCount};
}

void MainPageTrophyRoad::Draw(const Way& way, int trophies)
{
    txtTrophyBar.SetText(QString("%1 / %2").arg(trophies).arg(way.to));
    rtTrophyBar.SetValue(way.Fill(trophies));
}

void MainPageTrophyRoad::SetClaimable(bool isClaimable)
{
    btnClaimTrophyRoadReward.SetActive(isClaimable);
    trophyRoadBarLight.SetActive(isClaimable);
}

void MainPageTrophyRoad::RefreshTrophyBar()
{
    const auto& road = App::Instance()->GetTrophyRoadData().trophy_road;
    const int best = App::Instance()->GetMyUser().bestTrophyCount;
    const int shown = qMax(0, best - App::Instance()->GetDeltaCurrencyData().deltaBestTrophy);
    if (road.isEmpty()) {
        txtTrophyBar.SetText(QString::number(shown));
        rtTrophyBar.SetValue(0);
        SetClaimable(false);
        return;
    }
    const Way way = GetWay();
    Draw(way, shown);
    const bool isAtTheEnd = !GetNextStep();
    SetClaimable(way.Fill(shown) == 1 && !isAtTheEnd);
    if (isAtTheEnd)
        txtTrophyBar.SetText(Extension::ToVXUpper(GetString(Strings::MAIN_PAGE_COMING_SOON)));
}

void MainPageTrophyRoad::TrophyBarAnim(const DeltaCurrencyData& dcd)
{
    const Way way = GetWay();
    const int best = App::Instance()->GetMyUser().bestTrophyCount;
    const int before = qMax(0, best - dcd.deltaBestTrophy);
    Draw(way, before);
    Tween::Value(this, before, best, 0.3)
        .OnUpdate([this, way](double trophies) { Draw(way, int(trophies)); })
        .OnComplete([this, way, best] { SetClaimable(way.Fill(best) == 1 && GetNextStep()); });
}

// ---- The next reward

void MainPageTrophyRoad::RefreshTrophyRoadRewardImage()
{
    const TrophyRoadItemData* next = GetNextStep();
    txtTrophyRoadNextReward.SetText(next ? Extension::ToVXUpper(RewardLook::GetText(*next)) : QString());
    View(this).SetProperty("isCover", next && next->item_type == ItemType::COVER_IMAGE);
    imgTrophyRoadNextReward.SetSprite(next ? RewardLook::GetSprite(*next) : Sprites::Get("gift"));
}

QML_CLASS(MainPageTrophyRoad)
#include "moc_MainPageTrophyRoad.cpp"
