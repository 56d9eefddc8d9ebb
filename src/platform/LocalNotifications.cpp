#include "platform/LocalNotifications.h"
#include "core/L.h"
#include <QCoreApplication>
#include <QDBusConnection>
#include <QDBusMessage>
#include <QPointer>
#include <QTimer>
#include <QVariantMap>

namespace {
// A desktop shows a notification at once, so the game keeps the time, as long as it runs.
class DesktopNotifications : public LocalNotifications
{
public:
    void Send(const Notification& notification) override
    {
        if (!mWaiting)
            mWaiting = new QObject(qApp);
        QTimer::singleShot(int(notification.delay * 1000), mWaiting, [notification] { Show(notification); });
    }
    void CancelAll() override { delete mWaiting; }

private:
    static void Show(const Notification& notification)
    {
        L::E("Notification", notification.title + ": " + notification.text, LogEnvType::DEV);
        const QDBusConnection bus = QDBusConnection::sessionBus();
        if (!bus.isConnected())
            return;
        QDBusMessage call = QDBusMessage::createMethodCall("org.freedesktop.Notifications", "/org/freedesktop/Notifications", "org.freedesktop.Notifications", "Notify");
        constexpr int USUAL_TIME = -1;
        call.setArguments({QCoreApplication::applicationName(), 0u, QString(), notification.title, notification.text, QStringList(), QVariantMap(), USUAL_TIME});
        bus.send(call);
    }

    QPointer<QObject> mWaiting;             // its timers go with it
};
}

LocalNotifications& LocalNotifications::Get()
{
    static DesktopNotifications sDesktop;
    return sReplacement ? *sReplacement : sDesktop;
}
