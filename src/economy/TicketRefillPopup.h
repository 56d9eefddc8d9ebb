#pragma once
#include "core/Popup.h"
#include "economy/MainHeaderLayout.h"

// Where tickets come from: a watched video, or the shop.
class TicketRefillPopup : public Popup<TicketRefillPopup>, public IMainHeaderEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open() { CreatePopup<TicketRefillPopup>(true)->Show(); }

    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnBuyButtonClicked(CurrencyType currencyType) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnStart() override;

private:
    void RefreshUI();

    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    View imgLight{this, "imgLight"};
    Label txtTitle{this, "txtTitle"};
    View mWatchVideoContainer{this, "watchContainer"};
    Label txtWatchDesc{this, "txtWatchDesc"};
    Label txtWatchButton{this, "txtWatchButton"};
    Button btnWatch{this, "btnWatch"};
    Label txtBuyDesc{this, "txtBuyDesc"};
    Label txtBuyButton{this, "txtBuyButton"};
    Button btnBuy{this, "btnBuy"};
};
