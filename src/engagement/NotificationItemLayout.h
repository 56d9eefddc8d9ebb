#pragma once
#include "app/AppFriends.h"
#include "core/BaseLayout.h"
#include "ui/ListAdapter.h"

class INotificationItemEvents
{
public:
    virtual ~INotificationItemEvents() = default;
    virtual void InviteAccepted(const Notification& notification) = 0;
    virtual void InviteRejected(const Notification& notification) = 0;
};

// A row of NotificationPanel. An invitation to a lobby has buttons to accept and reject it, which disappear when one is pressed.
class NotificationItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Notification& data);
    void AddListener(INotificationItemEvents* listener) { mListener = listener; }

protected:
    void SetListeners() override;

private:
    void ShowButtons(bool areShown);

    Label txtTitle{this, "txtTitle"};
    Label txtNotification{this, "txtNotification"};
    Button btnAccept{this, "btnAccept"};
    Button btnReject{this, "btnReject"};
    Notification mNotification;
    INotificationItemEvents* mListener = nullptr;
};

class NotificationListAdapter : public ListAdapter<Notification>
{
public:
    using ListAdapter::ListAdapter;
    void AddListener(INotificationItemEvents* listener) { mListener = listener; }

private:
    PoolObjectType KindOf(const Notification&) const override { return PoolObjectType::NOTIFICATION_ITEM; }
    void Fill(const View& row, const Notification& item) override;

    INotificationItemEvents* mListener = nullptr;
};
