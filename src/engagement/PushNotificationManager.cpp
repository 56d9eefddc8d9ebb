#include "engagement/PushNotificationManager.h"
#include "app/App.h"
#include "protocol/PushNotificationData.h"
#include <QJsonDocument>
#include <QJsonObject>

void PushNotificationManager::OnNotificationOpened(const QByteArray& additionalData)
{
    const QJsonObject data = QJsonDocument::fromJson(additionalData).object();
    if (!data["type"].isString())
        return;
    auto push = std::make_shared<PushNotificationData>();
    push->type.text = data["type"].toString();
    push->data = data["data"].toString();
    App::Instance()->SetPushNotificationData(push);
}
