#pragma once

class BaseController;
enum class CurrencyType;
enum class SocialPlatformType;
enum class WebSocketDataType;
struct BaseWebSocketData;

// What screens need from the rest of the game, which the screen framework must not know. app/ScreenServices.cpp implements it.
namespace ScreenServices {
void AddListener(BaseController* screen);       // the screen then hears of sign-ins and advertisements
void RemoveListener(BaseController* screen);
void Login(SocialPlatformType platform);
void LogoutFacebook();
void GetFacebookFriends();
void ShowIndicator();                           // covers the screen until an answer comes
void OnAnswerMissing();                         // call it when an answer hasn't come in time
void AskToQuit();
void OpenShop(CurrencyType currency);           // opens the shop, or the popup that sells energy; a lobby stays open beneath
bool AnswersInPlaceOfServer(WebSocketDataType request, const BaseWebSocketData* data);        // true: the scripted match has taken the request; don't send it
}
