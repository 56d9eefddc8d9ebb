#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"
#include "protocol/SharedEnums.h"

// The part of the home page in which the player chooses one of the two game modes and presses play. Animated hands show a new player
// where to tap. In the lists of views, index 0 is the classic mode and 1 the Zindle mode.
class MainPageModes : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr double HAND_ANIMATION_IDLE_TIME = 15;      // seconds without a touch until the hand points at the play button

    // `onPlay` is called by the play button, and by the button of the mode that is already selected.
    void SetOnPlay(std::function<void()> onPlay) { mOnPlay = std::move(onPlay); }
    void SetHere(bool isHere);              // whether the home page is the selected one
    ModeType GetSelectedMode() const { return mSelectedGameMode; }

    Button btnStart{this, "btnStart"};

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnStart() override;
    void OnUpdate() override;

private:
    void CheckDefaultGameMode();
    void SetModeSelectorStrings();
    void ModesOpeningAnim();
    void RefreshSelectedMode();
    void ShowCard(int index, double delay, double seconds);
    void HideCard(int index);
    void PulseStartButton();
    void OnModeSelectorButtonClicked(ModeType mode);
    void LockModeButtons(double seconds);

    bool CheckPlayButtonTutorial();
    void CheckOtherModeTutorial();
    void WaitForIdleHand();
    void ShowHand(bool isShown);

    ViewList<Button> modeButtons{this, "modeButtons"};
    ViewList<> modeButtonSelectedOutlines{this, "modeButtonSelectedOutlines"};
    ViewList<> modeCards{this, "modeCards"};
    ViewList<> modeBackgrounds{this, "modeBackgrounds"};
    ViewList<> modeCardTutorialFingers{this, "modeCardTutorialFingers"};
    ViewList<Label> txtModeName1{this, "txtModeName1"};
    ViewList<Label> txtModeName2{this, "txtModeName2"};
    ViewList<Label> txtModeDescriptions{this, "txtModeDescriptions"};
    View anHand{this, "anHand"};

    std::function<void()> mOnPlay;
    ModeType mSelectedGameMode = ModeType::ZINDLE_MODE;
    int mShownCard = -1;
    TweenId mPulse = 0, mLock = 0, mIdleHand = 0;
    bool mIsLocked = false;
    bool mIsHere = false;
    bool mIsTutorialActive = false;         // a new player: the hand points at the play button until the first touch, and doesn't come again
    bool mIsShowingOtherModeTutorial = false;
};
