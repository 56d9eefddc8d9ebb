#include "shop/BaseOfferPopup.h"
#include "app/AppEvents.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "shop/BaseShopItem.h"

void BaseOfferPopup::SetListeners()
{
    BasePopup::SetListeners();
    btnBuy->AddListener(this);
}

void BaseOfferPopup::OnStart()
{
    BasePopup::OnStart();
    Tween::Rotate(imgLight, -360, 30).Loop();
}

void BaseOfferPopup::OnShopItemClicked(const VXProduct& product)
{
    if (!IsRead())
        return;
    btnBuy->Interactable(false);
    btnBuy->ShowLoader(true);
    BuyProduct(product);
}

void BaseOfferPopup::OnEventReceive(int e, const QVariantList& datas)
{
    BasePopup::OnEventReceive(e, datas);
    if (e == AppEvents::ON_PURCHASED_EVENT)
        OnPurchased();
    if (e == AppEvents::ANSWER_MISSING_EVENT)
        btnBuy->ResetUI();
}

void BaseOfferPopup::OnWebSocketConnect()
{
    BasePopup::OnWebSocketConnect();
    btnBuy->ResetUI();
}

void BaseOfferPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BasePopup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::PURCHASE_RESPONSE)
        btnBuy->ResetUI();
}

QML_CLASS(BaseOfferPopup)
#include "moc_BaseOfferPopup.cpp"
