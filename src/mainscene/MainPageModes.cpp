#include "mainscene/MainPageModes.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"

namespace {
constexpr int MATCHES_BEFORE_THE_OTHER_MODE = 3;
}

void MainPageModes::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnStart, [this] { mOnPlay(); });
    modeButtons[0].OnClick([this] { OnModeSelectorButtonClicked(ModeType::TRIVIA_BATTLE); });
    modeButtons[1].OnClick([this] { OnModeSelectorButtonClicked(ModeType::ZINDLE_MODE); });
}

void MainPageModes::PrepareUi()
{
    BaseLayout::PrepareUi();
    CheckDefaultGameMode();
    SetModeSelectorStrings();
    ModesOpeningAnim();
}

void MainPageModes::OnStart()
{
    BaseLayout::OnStart();
    if (!CheckPlayButtonTutorial())
        CheckOtherModeTutorial();
}

// ---- The choice

void MainPageModes::CheckDefaultGameMode()
{
    const ModeType home = AppConfig::Instance()->GetParams().home_mode;
    const ModeType stored = Extension::GetEnum<ModeType>(PreferenceHelper::GetString(PreferenceKey::LAST_SELECTED_GAME_MODE, "none"));
    modeButtons[0].SetSiblingIndex(home == ModeType::ZINDLE_MODE ? 1 : 0);
    mSelectedGameMode = stored == ModeType::NONE ? home : stored;
}

void MainPageModes::SetModeSelectorStrings()
{
    const QStringList names[2] = {GetString(Strings::MAIN_PAGE_MODE_SELECTOR_CLASSIC_MODE_NAME).split('-'),
                                  GetString(Strings::MAIN_PAGE_MODE_SELECTOR_ZINDLE_MODE_NAME).split('-')};
    for (int i = 0; i < 4; ++i) {
        txtModeName1[i].SetText(names[i % 2].value(0));
        txtModeName2[i].SetText(names[i % 2].value(1));
    }
    txtModeDescriptions[0].SetText(GetString(Strings::MAIN_PAGE_MODE_SELECTOR_CLASSIC_DESC));
    txtModeDescriptions[1].SetText(GetString(Strings::MAIN_PAGE_MODE_SELECTOR_ZINDLE_DESC));
}

void MainPageModes::OnModeSelectorButtonClicked(ModeType mode)
{
    if (mIsLocked)
        return;
    AnalyticsManager::Instance()->LogEvent(mode == ModeType::ZINDLE_MODE ? "zindle_mode_selected" : "classic_mode_selected");
    PreferenceHelper::SetBool(PreferenceKey::MAIN_PAGE_OTHER_MODE_SOFT_TUTORIAL_SHOWN, true);
    PlaySound(Audio::BUTTON_CLICK);
    LockModeButtons(0.35);
    if (mode == mSelectedGameMode) {
        mOnPlay();
        return;
    }
    if (std::exchange(mIsShowingOtherModeTutorial, false)) {
        for (const View& finger : modeCardTutorialFingers)
            finger.SetActive(false);
        ShowHand(true);
    }
    mSelectedGameMode = mode;
    const QString name = Extension::GetDescription(mode);
    PreferenceHelper::SetString(PreferenceKey::LAST_SELECTED_GAME_MODE, name);
    PreferenceHelper::SetString(PreferenceKey::LAST_SELECTED_GAME_MODE_STRING, name);
    RefreshSelectedMode();
}

void MainPageModes::LockModeButtons(double seconds)
{
    mIsLocked = true;
    Tween::Cancel(mLock);
    mLock = Tween::Delay(this, seconds, [this] { mIsLocked = false; });
}

// ---- What it looks like

void MainPageModes::ModesOpeningAnim()
{
    for (int i = 0; i < 2; ++i) {
        modeButtons[i].SetScale(0);
        Tween::Scale(modeButtons[i], 1, 0.3).After(0.1 * i).Ease(QEasingCurve::OutBack);
        HideCard(i);
    }
    ShowCard(mSelectedGameMode == ModeType::TRIVIA_BATTLE ? 0 : 1, 0.3, 0.5);
    LockModeButtons(0.8);
    RefreshSelectedMode();
}

// ModeType::LOBBY has no card: if it is selected, the cards of both modes are hidden.
void MainPageModes::RefreshSelectedMode()
{
    const int selected = int(mSelectedGameMode);
    for (int i = 0; i < 2; ++i) {
        Tween::Alpha(modeBackgrounds[i], i == selected ? 1 : 0, 0.3);
        modeButtonSelectedOutlines[i].SetActive(i == selected);
        if (i != selected)
            HideCard(i);
        else if (mShownCard != i)
            ShowCard(i, 0, 0.3);
    }
    PulseStartButton();
}

// Moves the card from below the screen to its place.
void MainPageModes::ShowCard(int index, double delay, double seconds)
{
    mShownCard = index;
    const View& card = modeCards[index];
    card.SetActive(true);
    Tween::Move(card, {0, 0}, seconds).After(delay).Ease(QEasingCurve::OutBack);
    Tween::Scale(card, 1, seconds).After(delay).Ease(QEasingCurve::OutBack);
}

void MainPageModes::HideCard(int index)
{
    if (mShownCard == index)
        mShownCard = -1;
    const View& card = modeCards[index];
    Tween::CancelAll(card.Item());
    card.SetActive(false);
    card.SetScale(0);
    card.SetLocalPosition({0, -height() / 2});
}

void MainPageModes::PulseStartButton()
{
    Tween::Cancel(mPulse);
    mPulse = Tween::Scale(btnStart, 0.8, 0.15).OnComplete([this] {
        mPulse = Tween::Scale(btnStart, 1, 0.2).Ease(QEasingCurve::OutBack);
    });
}

// ---- The hands

bool MainPageModes::CheckPlayButtonTutorial()
{
    const User& user = AppPlayer::Instance()->GetMyUser();
    if (user.totalMatchCount || user.totalVersusMatch || PreferenceHelper::GetBool(PreferenceKey::MAIN_PAGE_PLAY_BUTTON_TUTORIAL_SHOWN, false))
        return false;
    PreferenceHelper::SetBool(PreferenceKey::MAIN_PAGE_PLAY_BUTTON_TUTORIAL_SHOWN, true);
    mIsTutorialActive = true;
    ShowHand(true);
    return true;
}

// Points at the other mode if the player has played only the mode that the server puts first.
void MainPageModes::CheckOtherModeTutorial()
{
    const User& user = AppPlayer::Instance()->GetMyUser();
    const int played[2] = {user.totalMatchCount, user.totalVersusMatch};
    const int selected = int(mSelectedGameMode);
    if (PreferenceHelper::GetBool(PreferenceKey::MAIN_PAGE_OTHER_MODE_SOFT_TUTORIAL_SHOWN, false) || selected < 0 || selected > 1
        || mSelectedGameMode != AppConfig::Instance()->GetParams().home_mode || played[selected] < MATCHES_BEFORE_THE_OTHER_MODE || played[1 - selected])
        return;
    mIsShowingOtherModeTutorial = true;
    modeCardTutorialFingers[1 - selected].SetActive(true);
    Tween::Cancel(mIdleHand);
}

void MainPageModes::SetHere(bool isHere)
{
    mIsHere = isHere;
    if (!isHere)
        ShowHand(false);
    WaitForIdleHand();
}

void MainPageModes::WaitForIdleHand()
{
    Tween::Cancel(mIdleHand);
    if (mIsHere && !mIsTutorialActive && !mIsShowingOtherModeTutorial)
        mIdleHand = Tween::Delay(this, HAND_ANIMATION_IDLE_TIME, [this] { ShowHand(true); });
}

void MainPageModes::ShowHand(bool isShown)
{
    anHand.SetActive(isShown);
}

void MainPageModes::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (mIsHere && Input::WentPointerDown()) {
        ShowHand(false);
        WaitForIdleHand();
    }
}

QML_CLASS(MainPageModes)
#include "moc_MainPageModes.cpp"
