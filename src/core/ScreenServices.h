#pragma once

class BaseController;
enum class CurrencyType;
enum class SocialPlatformType;
enum class WebSocketDataType;
struct BaseWebSocketData;

// What screens need of the game that stands above the screen framework. The framework knows only this; app/ScreenServices.cpp
// does it.
namespace ScreenServices {
void AddListener(BaseController* screen);       // to sign-ins and advertisements
void RemoveListener(BaseController* screen);
void Login(SocialPlatformType platform);
void LogoutFacebook();
void GetFacebookFriends();
void ShowIndicator();                           // until an answer comes
void OnAnswerMissing();                         // the player has waited long enough for it
void AskToQuit();
void OpenShop(CurrencyType currency);           // where it is sold; who is in a lobby stays there, and energy has a popup of its own
bool AnswersInPlaceOfServer(WebSocketDataType request, const BaseWebSocketData* data);        // which then doesn't hear it
}
