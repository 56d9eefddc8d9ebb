#pragma once
#include "economy/HeaderSheet.h"
#include "versus/RandomDuelButton.h"

class VersusListLayout;

// The sheet of the versus scene with the other matches in which it is the player's turn, and the ways into a new match.
class VersusListPopup : public Popup<VersusListPopup, HeaderSheet>
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnHide() override;

private:
    void OnSwipeClicked();
    void ShowSomeTutorials();
    bool CheckRandomMatchTutorial();
    void CheckContinueMatchTutorial();

    Widget<VersusListLayout> myTurnList{this, "myTurnList"};
    Button btnSwipe{this, "btnSwipe"};
    RandomDuelButton btnRandom{this, "btnRandom", "versusPage_random_button_clicked"};
    View goRandomBtnTutorialAnimator{this, "goRandomBtnTutorialAnimator"};
    int mMatchId = 0;                           // id of the duel beneath the sheet
};
