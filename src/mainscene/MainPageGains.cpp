#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "economy/DailyChestButtonLayout.h"
#include "engagement/ReminderManager.h"
#include "engine/Tween.h"
#include "mainscene/MainPageController.h"
#include "mainscene/MainPageModes.h"
#include "mainscene/MainPageSideButtons.h"
#include "mainscene/MainPageTrophyRoad.h"
#include "progress/LeagueAnimPanel.h"
#include "progress/TrophyRoadPanel.h"
#include "ui/FlyingIcons.h"
#include "ui/ScoreAnim.h"

// The gains of the last match wait in App until the player is on the home page. There they are played back: trophies fly into the
// trophy road, then the score flies into the daily chest. Meanwhile the toolbar can't be touched. If the player leaves the page before
// the end, the gains that are left play when the player returns.
// Afterwards ShowWhatTrophiesBring() opens the trophy road if it has rewards to claim, or else shows the climb in the league. It waits
// until no dialog or panel covers the page.
// ReminderManager holds its reminders until all this is over, even while the player is on another page. A season's result comes before
// the gains: until it has been seen, reminders aren't held.

void MainPageController::CheckDeltasForPanels()
{
    mAreGainsDue = AppPlayer::Instance()->GetMyUser().last_league_reward.has_value();
    // Reminders show the season's result, and are still held if the player left the page before all gains were played.
    if (mAreGainsDue)
        return ReminderManager::Instance()->ReleaseNextReminder();
    if (std::exchange(mIsPlayingGains, true))
        return;
    ReminderManager::Instance()->HoldNextReminder();
    FindView("BottomToolbarContainer").SetBlockRaycast(false);
    const DeltaCurrencyData dcd = AppMatches::Instance()->GetDeltaCurrencyData();
    const auto playScore = [this] { CheckScoreDeltaForDailyChest(AppMatches::Instance()->GetDeltaScore(), [this] { EndGains(); }); };
    if (dcd.deltaTrophy > 0)
        TrophyRoadAnim(dcd, playScore);
    else
        playScore();
}

void MainPageController::EndGains()
{
    AppMatches::Instance()->ResetDeltaCurrencyData();
    AppMatches::Instance()->ResetDeltaScore();
    StopGains();
    mIsClimbDue = true;
}

void MainPageController::ShowWhatTrophiesBring()
{
    mIsClimbDue = false;
    const int climb = std::exchange(mClimb, 0), place = AppMatches::Instance()->TakeLeaguePlace();
    const auto goOn = [] {
        ReminderManager::Instance()->CheckReminderPopups();
        ReminderManager::Instance()->ReleaseNextReminder();
    };
    if (climb > 0 && TrophyRoadPanel::IsThereAnyClaimablesLeft())
        TrophyRoadPanel::OpenForClaiming(goOn);
    else
        LeagueAnimPanel::Open(climb, place, goOn);
}

void MainPageController::StopGains()
{
    if (!std::exchange(mIsPlayingGains, false))
        return;
    FlyingIcons::Stop(rtAnimPanel);
    if (mScoreAnim)
        mScoreAnim->Stop();
    Tween::Cancel(mChestTween);
    LowerTrophyRoad();
    mTrophyRoad->RefreshTrophyBar();
    mSideButtons->dailyChestButtonLayout->RefreshChestBar(AppMatches::Instance()->GetDeltaScore());
    FindView("BottomToolbarContainer").SetBlockRaycast(true);
}

void MainPageController::LeaveGains()
{
    mIsClimbDue = mAreGainsDue = false;
    StopGains();
    AppMatches& matches = *AppMatches::Instance();
    if (mClimb <= 0 && matches.GetDeltaCurrencyData().deltaTrophy <= 0 && matches.GetDeltaScore() <= 0)     // all gains have been played
        ReminderManager::Instance()->ReleaseNextReminder();
}

void MainPageController::TrophyRoadAnim(const DeltaCurrencyData& dcd, std::function<void()> onComplete)
{
    mTrophyRoadPlace = mTrophyRoad.SiblingIndex();
    imgAnimBack.SetActive(true);
    Tween::Alpha(imgAnimBack, 0.55, 0.4);
    mTrophyRoad.PlaceAbove(imgAnimBack);
    const int count = qBound(5, (dcd.deltaTrophy + 1) / 2, 25);
    FlyingIcons::Fly(rtAnimPanel, mTrophyRoad->imgTrophyRoadTrophy, count, 0.3,
        [this, dcd] {
            PlaySound(Audio::CLAIM_TROPHY);
            AppMatches::Instance()->ResetDeltaCurrencyData();
            mClimb += dcd.deltaTrophy;
            mTrophyRoad->TrophyBarAnim(dcd);
        },
        [this, onComplete] {
            LowerTrophyRoad();
            onComplete();
        });
}

void MainPageController::LowerTrophyRoad()
{
    if (mTrophyRoadPlace < 0)
        return;
    mTrophyRoad.SetSiblingIndex(std::exchange(mTrophyRoadPlace, -1));
    Tween::CancelAll(imgAnimBack.Item());
    Tween::Alpha(imgAnimBack, 0, 0.4).OnComplete([this] { imgAnimBack.SetActive(false); });
}

void MainPageController::CheckScoreDeltaForDailyChest(int deltaScore, std::function<void()> onComplete)
{
    if (deltaScore < 1) {
        onComplete();
        return;
    }
    const Widget<DailyChestButtonLayout> chest = mSideButtons->dailyChestButtonLayout;
    mScoreAnim = ScoreAnim::Create(GetSafeArea());
    mScoreAnim->SetData(deltaScore, mModes->btnStart, chest, [=, this] {
        AppMatches::Instance()->ResetDeltaScore();
        chest->AnimateBarWithDelta(deltaScore);
        mChestTween = Tween::Delay(this, 0.52, onComplete);
    });
}
