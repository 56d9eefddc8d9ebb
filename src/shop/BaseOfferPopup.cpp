#include "shop/BaseOfferPopup.h"
#include "app/AppEvents.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "shop/BaseShopItem.h"

namespace {
constexpr double UNREAD_TIME = 1;
}

void BaseOfferPopup::SetListeners()
{
    BasePopup::SetListeners();
    btnBuy->AddListener(this);
}

void BaseOfferPopup::OnStart()
{
    BasePopup::OnStart();
    Tween::Rotate(imgLight, -360, 30).Loop();
    WaitUntilRead();
}

void BaseOfferPopup::OnUpdate()
{
    BasePopup::OnUpdate();
    if (!mCanBuy && Input::WentPointerDown())
        WaitUntilRead();            // the player still taps on what the popup has covered
}

void BaseOfferPopup::WaitUntilRead()
{
    Tween::Cancel(mReading);
    mReading = Tween::Delay(this, UNREAD_TIME, [this] {
        btnBuy->LetGo();
        mCanBuy = true;
    });
}

void BaseOfferPopup::OnShopItemClicked(const VXProduct& product)
{
    if (!mCanBuy)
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
