#pragma once
#include "core/Panel.h"
#include "engagement/NotificationItemLayout.h"

// The invitations to lobbies that other players have sent while the game runs. An accepted invitation stays in the list until the
// player has joined the lobby, or until the server answers that the lobby is gone.
class NotificationPanel : public Panel<NotificationPanel>, public INotificationItemEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open() { Create()->SetCancelable(true)->Show(); }
    void InviteAccepted(const Notification& notification) override;
    void InviteRejected(const Notification& notification) override;

protected:
    void PrepareUi() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void ShowNotifications();

    NotificationListAdapter mNotificationListAdapter{this, "srNotifications"};
    View mNoAnyNotificationContainer{this, "mNoAnyNotificationContainer"};
    QStringList mAccepted;                      // the lobbies that the player has asked to join, oldest request first: the answers come in this order
};
