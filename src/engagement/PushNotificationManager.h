#pragma once
#include "core/BaseManager.h"
#include "platform/PushService.h"

// What the push service knows about this device. Token and user id are empty while the device has no subscription.
class PushNotificationManager : public BaseManager<PushNotificationManager>
{
public:
    static QString GetPushToken() { return PushService::sSubscription ? PushService::sSubscription->token : QString(""); }
    static QString GetUserId() { return PushService::sSubscription ? PushService::sSubscription->userId : QString(""); }
    static void SetExternalUserId(const QString& userId) { PushService::sExternalUserId = userId; }
    static void OnNotificationOpened(const QByteArray& additionalData);     // JSON: {"type": "chat", "data": "UID"}
};
