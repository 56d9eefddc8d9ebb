#include "engagement/NotificationPanel.h"
#include "app/AppEvents.h"
#include "engine/QmlClass.h"
#include "protocol/LobbyMessages.h"
#include "protocol/WebSocketDataType.h"

void NotificationPanel::PrepareUi()
{
    Panel::PrepareUi();
    mNotificationListAdapter.AddListener(this);
    ShowNotifications();
}

void NotificationPanel::ShowNotifications()
{
    const QList<Notification>& notifications = AppFriends::Instance()->GetNotifications();
    mNotificationListAdapter.UpdateItems(notifications);
    mNoAnyNotificationContainer.SetActive(notifications.isEmpty());
}

void NotificationPanel::InviteAccepted(const Notification& notification)
{
    mAccepted.append(notification.from);
    JoinLobbyRequest request;
    request.uid = notification.from;
    SendWebSocketData(request);
}

void NotificationPanel::InviteRejected(const Notification& notification)
{
    AppFriends::Instance()->RemoveInvitation(notification.from);
}

void NotificationPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Panel::OnEventReceive(e, datas);
    if (e == AppEvents::ON_WEB_SOCKET_CONNECTED_EVENT)
        mAccepted.clear();      // requests sent over the old connection get no answer any more
    if (e == AppEvents::NOTIFICATION_DATA_CHANGED_EVENT || e == AppEvents::ON_WEB_SOCKET_CONNECTED_EVENT)
        ShowNotifications();
}

void NotificationPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Panel::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::JOIN_LOBBY_RESPONSE)
        return;
    const QString lobby = mAccepted.isEmpty() ? QString() : mAccepted.takeFirst();
    if (error == "lobby_not_found")
        AppFriends::Instance()->RemoveInvitation(lobby);
    ShowNotifications();        // shows the buttons again: a full lobby can have a free seat later
}

QML_CLASS(NotificationPanel)
#include "moc_NotificationPanel.cpp"
