#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"

// The small number on a button: unread messages, friend requests, or both. A template puts the badge into the button.
class NotificationBadgeLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(NotificationBadgeType notificationBadgeType MEMBER notificationBadgeType)

public:
    enum NotificationBadgeType { UNREAD_MESSAGE, FRIEND_REQUEST, FRIEND_REQ_PLUS_MESSAGE };
    Q_ENUM(NotificationBadgeType)

    void RefreshBadgeCount();

protected:
    void OnStart() override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void SetBadgeCount(int count);

    View imgBG{this, "imgBG"};
    Label txtCount{this, "txtCount"};
    NotificationBadgeType notificationBadgeType = UNREAD_MESSAGE;
    TweenId mRefresh = 0;
};
