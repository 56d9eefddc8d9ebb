#pragma once
#include "core/Panel.h"
#include "engagement/NotificationItemLayout.h"

// What others have sent to the player while the game runs: invitations to their lobbies. One that he accepts stays until he is in, or
// until the lobby turns out to be gone.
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
    QStringList mAccepted;                      // lobbies that were asked for, as the answers come
};
