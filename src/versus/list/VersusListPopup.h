#pragma once
#include "core/Popup.h"
#include "mainscene/MainHeaderLayout.h"
#include "versus/RandomDuelButton.h"

class VersusListLayout;

// The sheet of the versus scene with the other matches in which it is the player's turn, and the ways into a new one.
class VersusListPopup : public Popup<VersusListPopup, BaseSheet>, public IMainHeaderEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnBuyButtonClicked(CurrencyType currencyType) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnPointerDown(QPointF worldPosition) override;
    void OnHide() override;
    void Draw(double shown) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void OnSwipeClicked();
    void ShowSomeTutorials();
    bool CheckRandomMatchTutorial();
    void CheckContinueMatchTutorial();

    View rtHeader{this, "rtHeader"};
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    Widget<VersusListLayout> myTurnList{this, "myTurnList"};
    Button btnSwipe{this, "btnSwipe"};
    RandomDuelButton btnRandom{this, "btnRandom", "versusPage_random_button_clicked"};
    View goRandomBtnTutorialAnimator{this, "goRandomBtnTutorialAnimator"};
    int mMatchId = 0;                           // the duel that lies beneath
};
