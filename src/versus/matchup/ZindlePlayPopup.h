#pragma once
#include "economy/HeaderSheet.h"
#include "engine/Tween.h"

// The sheet from which a duel begins (players know it as Zindle): against a rival whom the player chooses, or against anybody.
class ZindlePlayPopup : public Popup<ZindlePlayPopup, HeaderSheet>
{
    Q_OBJECT
    QML_ELEMENT

public:
    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;

protected:
    void SetListeners() override;
    void OnStart() override;

private:
    void OnSwipeClicked();
    void OnRandomClicked();
    bool CheckTutorial();
    void StartButtonWiggles();

    Button btnSwipe{this, "btnSwipe"};
    Button btnRandom{this, "btnRandom"};
    Label txtBtnSwipe1{this, "txtBtnSwipe1"};
    Label txtBtnSwipe2{this, "txtBtnSwipe2"};
    Label txtBtnRandom1{this, "txtBtnRandom1"};
    Label txtBtnRandom2{this, "txtBtnRandom2"};
    View swipeButtonSoftTutorialAnimator{this, "swipeButtonSoftTutorialAnimator"};
    View randomButtonSoftTutorialAnimator{this, "randomButtonSoftTutorialAnimator"};
    TweenId mOpening = 0;
    bool canHide = true;                        // false while the sheet opens: the second of two quick taps on "play" would close it
};
