#include "platform/LocalNotifications.h"
#include "core/L.h"
#include "engine/Clock.h"
#include <QCoreApplication>
#include <QDBusConnection>
#include <QDBusMessage>
#include <QPointer>
#include <QTimer>
#include <QVariantMap>
#include <cmath>

namespace {
constexpr double LONGEST_WAIT = 20;         // in seconds; a timer stands still while the machine sleeps, so the clock is read at least this often

double Now() { return Clock::Utc().toMSecsSinceEpoch() / 1000.0; }

// A desktop shows a notification at once, so the game itself waits for the right time, as long as it runs.
class DesktopNotifications : public LocalNotifications
{
public:
    void Send(const Notification& notification) override
    {
        if (!mWaiting)
            mWaiting = new QObject(qApp);
        ShowAt(Now() + notification.delay, notification, mWaiting);
    }
    void CancelAll() override { delete mWaiting; }

private:
    static void ShowAt(double time, const Notification& notification, QObject* waiting)
    {
        const double left = time - Now();
        if (left <= 0)
            return Show(notification);
        QTimer::singleShot(int(std::ceil(qMin(left, LONGEST_WAIT) * 1000)), waiting, [=] { ShowAt(time, notification, waiting); });
    }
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

    QPointer<QObject> mWaiting;             // the waiting timers end with this object
};
}

LocalNotifications& LocalNotifications::Get()
{
    static DesktopNotifications sDesktop;
    return sReplacement ? *sReplacement : sDesktop;
}
