#pragma once
#include "core/BaseManager.h"
#include "platform/PushService.h"

// This device at the push service. The texts are empty while it has no subscription.
class PushNotificationManager : public BaseManager<PushNotificationManager>
{
public:
    static QString GetPushToken() { return PushService::sSubscription ? PushService::sSubscription->token : QString(""); }
    static QString GetUserId() { return PushService::sSubscription ? PushService::sSubscription->userId : QString(""); }
    static void SetExternalUserId(const QString& userId) { PushService::sExternalUserId = userId; }
    static void OnNotificationOpened(const QByteArray& additionalData);     // {"type": "chat", "data": "UID"}
};
