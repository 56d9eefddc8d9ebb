#include "app/AppPlayer.h"
#include "core/BaseSceneController.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engagement/ReminderManager.h"
#include "engagement/TutorialPanel.h"
#include "engine/Tween.h"
#include "match/GameEndPanel.h"
#include "protocol/User.h"

// After the first match the player learns that rivals can be challenged, and then how to go on. Neither hint comes over a dialog,
// nor when the player is already leaving the results.

namespace {
constexpr double LOOKS_AROUND = 3;
}

void GameEndPanel::ShowAddFriendTutorial(bool show)
{
    Tween::Cancel(std::exchange(mHints, 0));
    CloseAddFriendTutorial();
    if (!show || mIsSearching || mMatchData->isFriendly || AppPlayer::Instance()->GetMyUser().totalMatchCount > 1)
        return;
    if (PreferenceHelper::GetBool(PreferenceKey::GAME_END_ADD_FRIEND_TUTORIAL_SHOWN, false))
        CheckBtnNewMatchSoftTutorial();
    else
        mHints = TutorialPanel::WhenFree(this, LOOKS_AROUND, [] { return BaseSceneController::GetTopCover() || ReminderManager::Instance()->IsShowingReminder(); },
            [this] { PointAtRival(); });
}

void GameEndPanel::PointAtRival()
{
    const View rival = FindRival();
    if (rival.IsNull())
        return CheckBtnNewMatchSoftTutorial();
    PreferenceHelper::SetBool(PreferenceKey::GAME_END_ADD_FRIEND_TUTORIAL_SHOWN, true);
    ReminderManager::Instance()->HoldNextReminder();
    TutorialData data;
    data.tutorialState = TutorialState::GAME_END_ADD_FRIEND;
    data.message = GetString(Strings::TUTORIAL_PANEL_GAME_END_ADD_FRIEND);
    data.Light(rival);
    const View duel = rival.Find("btnSendDuel");
    data.PointAt(duel, TutorialHandAnimation::POINT);
    data.handPosition.rx() = duel.WorldPosition().x() - duel.GetWidth() / 4;       // left of the button's middle, where all of the hand is on the screen
    mTutorialPanel = TutorialPanel::Create(View(this))->SetData(data);
    mHints = TutorialPanel::WhenFree(this, 0, [this] { return View(mTutorialPanel).IsDrawn(); }, [this] {
        CloseAddFriendTutorial();
        CheckBtnNewMatchSoftTutorial();
    });
}

void GameEndPanel::CloseAddFriendTutorial()
{
    if (!mTutorialPanel)
        return;
    View(mTutorialPanel).Destroy();
    mTutorialPanel = nullptr;
    ReminderManager::Instance()->ReleaseNextReminder();
}

// The first row that is in view as a whole and whose player can be challenged.
View GameEndPanel::FindRival() const
{
    const double top = View(mMainHeaderLayout).WorldRect().top(), bottom = btnGoNewGame.WorldRect().bottom();       // world positions count upwards
    for (const auto& row : mGameEndPanelPlayerLayouts) {
        const QRectF place = row.WorldRect();
        if (row.Find("btnSendDuel").IsDrawn() && place.bottom() < top && place.top() > bottom)
            return row;
    }
    return {};
}

void GameEndPanel::CheckBtnNewMatchSoftTutorial()
{
    if (AppPlayer::Instance()->GetMyUser().totalMatchCount != 1 || PreferenceHelper::GetBool(PreferenceKey::GAME_END_NEW_MATCH_TUTORIAL_SHOWN, false))
        return;
    playBtnTutorialAnim.SetActive(true);
    PreferenceHelper::SetBool(PreferenceKey::GAME_END_NEW_MATCH_TUTORIAL_SHOWN, true);
}
