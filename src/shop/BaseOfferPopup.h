#pragma once
#include "core/Popup.h"
#include "shop/IShopItemEvent.h"

class BaseShopItem;

// A popup that sells one thing and closes with the purchase. A spinner replaces the price until the server has answered; after a
// refusal, or when the answer got lost, the button can be pressed again. The popup may open by itself under a finger that is on
// its way to another button: until somebody can have read it, it sells nothing.
class BaseOfferPopup : public BasePopup, public IShopItemEvent
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void OnShopItemClicked(const VXProduct& product) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnWebSocketConnect() override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;
    virtual void OnPurchased() { Hide(); }

    Widget<BaseShopItem> btnBuy{this, "btnBuy"};

private:
    View imgLight{this, "imgLight"};
};
