#include "core/BaseController.h"
#include "app/SocialLoginManagers.h"
#include "economy/AdManager.h"
#include "engine/QmlClass.h"
#include "protocol/ApiManager.h"
#include "protocol/EconomyMessages.h"
#include "protocol/VXProduct.h"
#include "protocol/WebSocketManager.h"
#include "ui/IndicatorLayout.h"

namespace {
// Every service whose events a screen hears. At the end of the program they go one by one.
template <class Call>
void ForEachService(Call&& call)
{
    call(AdManager::Instance());
    call(ApiManager::Instance());
    call(WebSocketManager::Instance());
    call(FacebookLoginManager::Instance());
    call(AppleLoginManager::Instance());
    call(GoogleLoginManager::Instance());
}
}

void BaseController::SetListeners()
{
    BaseLayout::SetListeners();
    ForEachService([this](auto* service) {
        if (service)
            service->AddListener(this);
    });
}

void BaseController::OnDestroyed()
{
    BaseLayout::OnDestroyed();
    ForEachService([this](auto* service) {
        if (service)
            service->RemoveListener(this);
    });
}

void BaseController::LoginWithFacebook() { FacebookLoginManager::Instance()->Login(); }
void BaseController::LoginWithApple() { AppleLoginManager::Instance()->Login(); }
void BaseController::LoginWithGoogle() { GoogleLoginManager::Instance()->Login(); }
void BaseController::LogoutFacebook() { FacebookLoginManager::Instance()->Logout(); }
void BaseController::StartGetFacebookFriendsProcess() { FacebookLoginManager::Instance()->GetFriendsPlayingThisGame(); }

void BaseController::BuyProduct(const VXProduct& product)
{
    IndicatorLayout::Create()->Show();
    PurchaseRequest request;
    request.product_id = product.product_id;
    request.amount = product.cost;
    request.platform = PlatformType::ANDROID;
    request.currency = product.currency;
    SendWebSocketData(request);
}

QML_CLASS(BaseController)
#include "moc_BaseController.cpp"
