#include "core/ScreenServices.h"
#include "app/App.h"
#include "app/SocialLoginManagers.h"
#include "core/BaseController.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "economy/EnergyRefillPopup.h"
#include "engagement/TutorialManager.h"
#include "engine/Device.h"
#include "mainscene/GoToEvents.h"
#include "mainscene/PageViewLayout.h"
#include "protocol/SocialPlatform.h"
#include "shop/ShopPageController.h"
#include "shop/ShopPopup.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
// While the program ends, some services are gone already.
template <class Call>
void ForEachService(Call&& call)
{
    const auto callIfThere = [&call](auto* service) {
        if (service)
            call(service);
    };
    callIfThere(AdManager::Instance());
    callIfThere(FacebookLoginManager::Instance());
    callIfThere(AppleLoginManager::Instance());
    callIfThere(GoogleLoginManager::Instance());
}
}

void ScreenServices::AddListener(BaseController* screen)
{
    ForEachService([screen](auto* service) { service->AddListener(screen); });
}

void ScreenServices::RemoveListener(BaseController* screen)
{
    ForEachService([screen](auto* service) { service->RemoveListener(screen); });
}

void ScreenServices::Login(SocialPlatformType platform)
{
    if (platform == SocialPlatformType::FACEBOOK) {
        App::Instance()->SetPausedForFacebookLogin();
        FacebookLoginManager::Instance()->Login();
    } else if (platform == SocialPlatformType::GOOGLE) {
        App::Instance()->SetPausedForGoogleLogin();
        GoogleLoginManager::Instance()->Login();
    } else {
        App::Instance()->SetPausedForAppleLogin();
        AppleLoginManager::Instance()->Login();
    }
}

void ScreenServices::LogoutFacebook() { FacebookLoginManager::Instance()->Logout(); }
void ScreenServices::GetFacebookFriends() { FacebookLoginManager::Instance()->GetFriendsPlayingThisGame(); }
void ScreenServices::ShowIndicator() { IndicatorLayout::Create()->Show(); }
void ScreenServices::OnAnswerMissing() { App::Instance()->OnAnswerMissing(); }

void ScreenServices::AskToQuit()
{
    AlertPopup::Create()
        ->SetMessage(LocalizationManager::GetString(Strings::ARE_YOU_SURE))
        ->SetPositiveButton(LocalizationManager::GetString(Strings::NO_TEXT))
        ->SetNegativeButton(LocalizationManager::GetString(Strings::YES_TEXT), [] { Device::Quit(); })
        ->SetCancelable(true)
        ->Show();
}

void ScreenServices::OpenShop(CurrencyType currency)
{
    if (currency == CurrencyType::ENERGY)
        return EnergyRefillPopup::Open();
    const Scenes scene = ScenesManager::Instance()->GetActiveScene();
    if (scene == Scenes::GAME && App::Instance()->GetLobbyData()) {     // the player stays in the lobby, where the others wait
        ShopPopup::OpenFor(currency);
        return;
    }
    if (scene != Scenes::MAIN) {
        PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::MARKET;
        ShopPageController::FIRST_SECTION = ShopPageController::GetSection(currency);
        BaseUtilityController::StartScene(Scenes::MAIN, true);
    }
    GoToEvents::GO_TO_SHOP_EVENT.Send(currency);
}

bool ScreenServices::AnswersInPlaceOfServer(WebSocketDataType request, const BaseWebSocketData* data)
{
    auto* tutorial = TutorialManager::Instance();
    return tutorial && tutorial->OnRequest(request, data);
}
