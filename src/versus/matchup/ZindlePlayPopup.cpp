#include "versus/matchup/ZindlePlayPopup.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "economy/EnergyEvents.h"
#include "engine/QmlClass.h"
#include "versus/MatchUp.h"
#include "versus/swipe/SwipePageController.h"

namespace {
constexpr double OPENED_AFTER = 0.41;

// The last word has a line of its own.
void SetInTwoLines(const Label& first, const Label& second, Strings key)
{
    const QString text = LocalizationManager::GetString(key);
    first.SetText(text.section(' ', 0, -2));
    second.SetText(text.section(' ', -1));
}

void LogRandom(const char* what)
{
    AnalyticsManager::Instance()->LogEvent("zindle_popup_random_button_clicked", what);
}

void Wiggle(const Button& button, double delay)
{
    Tween::CancelAll(button.Item());
    Tween::Scale(button, 0.9, 0.08).After(delay).OnComplete([button] { Tween::Scale(button, 1, 0.1).Ease(QEasingCurve::OutBack); });
}
}

void ZindlePlayPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnSwipe, [this] { OnSwipeClicked(); });
    WhenClicked(btnRandom, [this] { OnRandomClicked(); });
}

void ZindlePlayPopup::OnStart()
{
    Popup::OnStart();
    SetInTwoLines(txtBtnSwipe1, txtBtnSwipe2, Strings::VERSUS_SWIPE_DESC);
    SetInTwoLines(txtBtnRandom1, txtBtnRandom2, Strings::VERSUS_RANDOM_DESC);
}

void ZindlePlayPopup::Show(double time)
{
    Popup::Show(time);
    if (mOpening != 0)
        return;
    canHide = false;
    mOpening = Tween::Delay(this, OPENED_AFTER, [this] {
        canHide = true;
        if (!CheckTutorial())
            StartButtonWiggles();
    });
}

void ZindlePlayPopup::Hide(bool willItBeDestroyed)
{
    if (canHide)
        Popup::Hide(willItBeDestroyed);
}

// ---- The two ways to a duel

void ZindlePlayPopup::OnSwipeClicked()
{
    AnalyticsManager::Instance()->LogEvent("zindle_popup_swipe_button_clicked");
    PreferenceHelper::SetBool(PreferenceKey::SHOW_VERSUS_LIST_POPUP_SWIPE_ITEM, true);
    swipeButtonSoftTutorialAnimator.SetActive(false);
    SwipePageController::Open();
}

void ZindlePlayPopup::OnRandomClicked()
{
    randomButtonSoftTutorialAnimator.SetActive(false);
    if (MatchUp::OpenWaiting()) {
        LogRandom("existing_match");
    } else if (AppPlayer::Instance()->GetMyUser().energyCount > AppConfig::Instance()->GetParams().v1_random_energy_cost) {
        LogRandom("new_match");
        SendEvent(EnergyEvents::RANDOM_BUTTON_CLICKED_EVENT);
        MatchUp::FindOpponent();
    } else {
        LogRandom("not_enough_energy");
        SendEvent(EnergyEvents::START_MATCH_ENERGY_NOT_ENOUGH_EVENT, GameMode::ZINDLE);
    }
}

// ---- Hints for new players, and buttons that wiggle

bool ZindlePlayPopup::CheckTutorial()
{
    using enum PreferenceKey;
    const bool isRandom = !PreferenceHelper::GetBool(ZINDLE_POPUP_PLAY_RANDOM_TUTORIAL_SHOWN, false) && AppPlayer::Instance()->GetMyUser().totalVersusMatch == 0;
    const PreferenceKey shown = isRandom ? ZINDLE_POPUP_PLAY_RANDOM_TUTORIAL_SHOWN : ZINDLE_POPUP_PLAY_SWIPE_TUTORIAL_SHOWN;
    if (PreferenceHelper::GetBool(shown, false))
        return false;
    PreferenceHelper::SetBool(shown, true);
    (isRandom ? randomButtonSoftTutorialAnimator : swipeButtonSoftTutorialAnimator).SetActive(true);
    return true;
}

void ZindlePlayPopup::StartButtonWiggles()
{
    Wiggle(btnSwipe, 0);
    Wiggle(btnRandom, 0.05);
}

QML_CLASS(ZindlePlayPopup)
#include "moc_ZindlePlayPopup.cpp"
