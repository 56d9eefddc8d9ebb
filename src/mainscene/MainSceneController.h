#pragma once
#include "core/BaseSceneController.h"
#include "economy/MainHeaderLayout.h"
#include "mainscene/GoToEvents.h"
#include "mainscene/PageViewLayout.h"
#include "ui/NotificationPopup.h"

struct LobbyDataResponse;
struct PushNotificationData;

// The scene after the sign-in: five pages, side by side in PageViewLayout. The scene itself handles what belongs to none of the pages:
// links, push notifications, and banners about events elsewhere.
class MainSceneController : public BaseSceneController, public IMainHeaderEvent, public INotificationPopupEvent, public GoToEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> JOIN_LOBBY_RESPONSE_EVENT;                          // the player has joined a lobby
    inline static const Event<> PROMO_PUSH_EVENT;

    void OnBuyButtonClicked(CurrencyType currencyType) override;
    void OnNotificationPopupClicked(NotificationType notificationType) override;

    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

protected:
    void OnAwake() override;
    void OnStart() override;

private:
    static PageViewLayout* PageView() { return PageViewLayout::Instance(); }
    void AskForConsent();
    void CheckDeepLinkShare();
    void CheckPushNotification(bool isSceneNew);
    void RegisterForPush();
    void FollowPush(const PushNotificationData& push, bool isSceneNew);
    void OpenVersusMatch(const QString& matchId);
    void OnChatMessage(const QString& from);
    void OnLobbyJoined(const LobbyDataResponse& reply);
    static void GoToShop(std::optional<CurrencyType> currency);
    void ShowBanner(NotificationType type, const QString& text, bool isPositive = false);
};
