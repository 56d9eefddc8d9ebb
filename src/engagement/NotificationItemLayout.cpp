#include "engagement/NotificationItemLayout.h"
#include "engine/QmlClass.h"

void NotificationItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    const auto connect = [this](const Button& button, void (INotificationItemEvents::*answer)(const Notification&)) {
        WhenClicked(button, [this, answer] {
            ShowButtons(false);
            (mListener->*answer)(Notification(mNotification));      // a copy: the listener may fill this row anew
        });
    };
    connect(btnAccept, &INotificationItemEvents::InviteAccepted);
    connect(btnReject, &INotificationItemEvents::InviteRejected);
}

void NotificationItemLayout::SetData(const Notification& data)
{
    mNotification = data;
    txtTitle.SetText(data.title);
    txtNotification.SetText(data.message);
    ShowButtons(data.type == NotificationType::LOBBY_INVITE);
}

void NotificationItemLayout::ShowButtons(bool areShown)
{
    btnAccept.SetActive(areShown);
    btnReject.SetActive(areShown);
}

void NotificationListAdapter::Fill(const View& row, const Notification& item)
{
    const Widget<NotificationItemLayout> layout(row);
    layout->SetData(item);
    layout->AddListener(mListener);
}

QML_CLASS(NotificationItemLayout)
#include "moc_NotificationItemLayout.cpp"
