#include "app/App.h"
#include "economy/DailyChestButtonLayout.h"
#include "engine/Tween.h"
#include "mainscene/MainPageController.h"
#include "mainscene/MainPageModes.h"
#include "mainscene/MainPageSideButtons.h"
#include "mainscene/MainPageTrophyRoad.h"
#include "ui/FlyingIcons.h"
#include "ui/ScoreAnim.h"

// What the player has gained in the last match waits in App until he is on the home page. There it is played back: trophies
// fly into the trophy road, then the score into the daily chest. Meanwhile the toolbar rests.

void MainPageController::CheckDeltasForPanels()
{
    if (std::exchange(mIsPlayingGains, true))
        return;
    FindView("BottomToolbarContainer").SetBlockRaycast(false);
    const DeltaCurrencyData dcd = App::Instance()->GetDeltaCurrencyData();
    const int score = App::Instance()->GetDeltaScore();
    if (dcd.deltaTrophy < 1) {
        CheckScoreDeltaForDailyChest(score, [this] { EndGains(); });
        return;
    }
    TrophyRoadAnim(dcd, [this, score] {
        CheckScoreDeltaForDailyChest(score, [this] {
            App::Instance()->ResetDeltaCurrencyData();
            EndGains();
        });
    });
}

void MainPageController::EndGains()
{
    App::Instance()->ResetDeltaScore();
    FindView("BottomToolbarContainer").SetBlockRaycast(true);
    mIsPlayingGains = false;
}

void MainPageController::TrophyRoadAnim(const DeltaCurrencyData& dcd, std::function<void()> onComplete)
{
    View road(mTrophyRoad);
    const int place = road.SiblingIndex();
    imgAnimBack.SetActive(true);
    Tween::Alpha(imgAnimBack, 0.55, 0.4);
    road.PlaceAbove(imgAnimBack);
    const int count = qBound(5, (dcd.deltaTrophy + 1) / 2, 25);
    FlyingIcons::Fly(rtAnimPanel, mTrophyRoad->imgTrophyRoadTrophy, count, 0.3,
        [this, dcd] {
            PlaySound(Audio::CLAIM_TROPHY);
            mTrophyRoad->TrophyBarAnim(dcd);
        },
        [this, road, place, onComplete] {
            road.SetSiblingIndex(place);
            Tween::Alpha(imgAnimBack, 0, 0.4).OnComplete([this] { imgAnimBack.SetActive(false); });
            onComplete();
        });
}

void MainPageController::CheckScoreDeltaForDailyChest(int deltaScore, std::function<void()> onComplete)
{
    const Widget<DailyChestButtonLayout> chest = mSideButtons->dailyChestButtonLayout;
    if (deltaScore < 1) {
        onComplete();
        chest->RefreshChestBar(0);
        return;
    }
    ScoreAnim::Create(GetSafeArea())->SetData(deltaScore, mModes->btnStart, chest, [=, this] {
        chest->AnimateBarWithDelta(deltaScore);
        Tween::Delay(this, 0.52, [=] {
            chest->RefreshChestBar(0);
            onComplete();
        });
    });
}
