#pragma once
#include "core/Popup.h"
#include "versus/RandomDuelButton.h"

// Opens at the end of the deck of rivals. It offers more cards for a video or for gems, or a duel against anybody.
class SwipeOutPopup : public Popup<SwipeOutPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    // The page closes together with the popup, unless the player has got more cards.
    SwipeOutPopup* SetData(int swipeMoreAdUsed, std::function<void()> onMoreSwipesAcquired, BaseLayout* swipePageController);
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnHide() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void WatchAdd();
    void BuyWithCurrency();
    void OnMoreSwipes();
    void OnMoreRefused(const QString& error);

    View watchContainer{this, "watchContainer"};
    View buyContainer{this, "buyContainer"};
    Button btnWatch{this, "btnWatch"};
    Button btnBuy{this, "btnBuy"};
    RandomDuelButton btnRandom{this, "btnRandom", "versus_page_random_button_click"};
    Label txtAdDesc{this, "txtAdDesc"};
    Label txtBuyDesc{this, "txtBuyDesc"};
    Label txtBuyCost{this, "txtBuyCost"};

    int swipeMoreAdUsed = 0;
    std::function<void()> onMoreSwipesAcquired;
    QPointer<BaseLayout> mSwipePageController;
    int mMatchId = 0;           // id of the duel beneath the page
    bool mIsBuying = false;     // more cards were asked for, for gems, and the server has not answered yet
};
