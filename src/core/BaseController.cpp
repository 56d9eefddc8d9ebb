#include "core/BaseController.h"
#include "core/ScreenServices.h"
#include "engine/QmlClass.h"
#include "protocol/ApiManager.h"
#include "protocol/EconomyMessages.h"
#include "protocol/SocialPlatform.h"
#include "protocol/VXProduct.h"
#include "protocol/WebSocketManager.h"

void BaseController::SetListeners()
{
    BaseLayout::SetListeners();
    ApiManager::Instance()->AddListener(this);
    WebSocketManager::Instance()->AddListener(this);
    ScreenServices::AddListener(this);
}

void BaseController::OnDestroyed()
{
    BaseLayout::OnDestroyed();
    // Instance() gives null while the program ends.
    if (auto* http = ApiManager::Instance())
        http->RemoveListener(this);
    if (auto* socket = WebSocketManager::Instance())
        socket->RemoveListener(this);
    ScreenServices::RemoveListener(this);
}

void BaseController::LoginWithFacebook() { ScreenServices::Login(SocialPlatformType::FACEBOOK); }
void BaseController::LoginWithApple() { ScreenServices::Login(SocialPlatformType::APPLE); }
void BaseController::LoginWithGoogle() { ScreenServices::Login(SocialPlatformType::GOOGLE); }
void BaseController::LogoutFacebook() { ScreenServices::LogoutFacebook(); }
void BaseController::StartGetFacebookFriendsProcess() { ScreenServices::GetFacebookFriends(); }

void BaseController::BuyProduct(const VXProduct& product)
{
    ScreenServices::ShowIndicator();
    PurchaseRequest request;
    request.product_id = product.product_id;
    request.amount = product.cost;
    request.platform = PlatformType::ANDROID;
    request.currency = product.currency;
    SendWebSocketData(request);
}

QML_CLASS(BaseController)
#include "moc_BaseController.cpp"
