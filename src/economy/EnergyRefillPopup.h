#pragma once
#include "core/Popup.h"
#include "economy/MainHeaderLayout.h"

struct BuyEnergyResponse;

// Where energy comes from: a watched video, or gems. With full energy, or if neither is offered, it tells the rules instead.
class EnergyRefillPopup : public Popup<EnergyRefillPopup>, public IMainHeaderEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open();                         // replaces the popup that is open, if any

    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnBuyButtonClicked(CurrencyType currencyType) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnStart() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void CalculateNewPrice();
    void RefreshUI();
    QString GetRules() const;
    void Buy();
    static void Watch();
    void TellOfMissingGems();
    void GoToShop(CurrencyType currency);

    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    View imgLight{this, "imgLight"};
    Label txtTitle{this, "txtTitle"};
    View watchContainer{this, "watchContainer"};
    Label txtWatchDesc{this, "txtWatchDesc"};
    Label txtWatchButton{this, "txtWatchButton"};
    Button btnWatch{this, "btnWatch"};
    View buyContainer{this, "buyContainer"};
    Label txtBuyDesc{this, "txtBuyDesc"};
    Label txtBuyAmount{this, "txtBuyAmount"};
    Button btnBuy{this, "btnBuy"};
    Label txtInfo{this, "txtInfo"};

    int currentRefillCost = 0;                  // in gems
};
