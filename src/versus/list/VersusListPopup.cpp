#include "versus/list/VersusListPopup.h"
#include "app/AppEvents.h"
#include "app/AppPlayer.h"
#include "app/AppVersus.h"
#include "core/PreferenceHelper.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "versus/list/VersusListLayout.h"
#include "versus/swipe/SwipePageController.h"

namespace {
constexpr double OPENED_AFTER = 0.4;
constexpr int BEGINNER_MATCHES = 2;

// Each hint is shown once on a device, and only to a player who is new to these matches.
bool IsHintDue(PreferenceKey shown)
{
    return !PreferenceHelper::GetBool(shown, false) && AppPlayer::Instance()->GetMyUser().totalVersusMatch <= BEGINNER_MATCHES;
}
}

void VersusListPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnSwipe, [this] { OnSwipeClicked(); });
    WhenClicked(btnRandom, [this] {
        goRandomBtnTutorialAnimator.SetActive(false);
        btnRandom.FindOpponent();
    });
}

void VersusListPopup::PrepareUi()
{
    Popup::PrepareUi();
    if (const auto match = AppVersus::Instance()->GetVersusMatchData())
        mMatchId = match->id;
    btnSwipe.SetActive(PreferenceHelper::GetBool(PreferenceKey::SHOW_VERSUS_LIST_POPUP_SWIPE_ITEM, false));
    Tween::Delay(this, OPENED_AFTER, [this] { ShowSomeTutorials(); });
}

// ---- New matches

void VersusListPopup::OnSwipeClicked()
{
    goRandomBtnTutorialAnimator.SetActive(false);
    SwipePageController::Open();
}

// Who closes the sheet before the match was asked for pays nothing.
void VersusListPopup::OnHide()
{
    Tween::CancelAll(this);
    Popup::OnHide();
    btnRandom.Cancel();
}

// Closes the sheet when another duel has been opened, or when it is the player's turn in the duel beneath.
void VersusListPopup::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] {
        const auto match = AppVersus::Instance()->GetVersusMatchData();
        const bool isWaitedFor = match->IsMyTurn() && !match->IsMatchFinished() && !btnRandom.IsPaying();
        if (match->id != mMatchId || isWaitedFor)
            Hide();
    });
}

// ---- Hints

void VersusListPopup::ShowSomeTutorials()
{
    if (!CheckRandomMatchTutorial())
        CheckContinueMatchTutorial();
}

bool VersusListPopup::CheckRandomMatchTutorial()
{
    if (!IsHintDue(PreferenceKey::VERSUS_LIST_POPUP_RANDOM_MATCH_TUTORIAL_SHOWN))
        return false;
    PreferenceHelper::SetBool(PreferenceKey::VERSUS_LIST_POPUP_RANDOM_MATCH_TUTORIAL_SHOWN, true);
    goRandomBtnTutorialAnimator.SetActive(true);
    return true;
}

void VersusListPopup::CheckContinueMatchTutorial()
{
    const auto& rows = AppVersus::Instance()->GetVersusListData();
    const bool isWaitedFor = std::any_of(rows.begin(), rows.end(), [](const VersusListItemData& row) {
        return row.type == VersusListItemType::ACTIVE_MATCH && row.opponent && row.is_my_turn;
    });
    VersusListItem* first = myTurnList->GetFirstVisibleItem();
    if (!isWaitedFor || !first || !IsHintDue(PreferenceKey::VERSUS_LIST_POPUP_CONTINUE_MATCH_TUTORIAL_SHOWN))
        return;
    PreferenceHelper::SetBool(PreferenceKey::VERSUS_LIST_POPUP_CONTINUE_MATCH_TUTORIAL_SHOWN, true);
    first->ShowPlayButtonTutorial();
}

QML_CLASS(VersusListPopup)
#include "moc_VersusListPopup.cpp"
