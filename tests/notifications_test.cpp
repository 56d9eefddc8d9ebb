/*
 * Checks what the game plans to tell the player when it goes to the background, what it keeps of a
 * push that was opened, and how a notification reaches a Linux desktop. For the first two the
 * fixture itself takes the place of the platform's notifications, so a test pauses the game and
 * reads the plan from a map. The last test does without the fixture: it starts its own D-Bus
 * daemon, poses as the desktop on it and waits for the real call.
 */
#include "engagement/PushNotificationManager.h"
#include "fixture/SignedInGame.h"
#include "platform/LocalNotifications.h"
#include "protocol/PushNotificationData.h"
#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusVirtualObject>
#include <QProcess>

// What the system tells the player while the game is away.
class Notifications : public SignedInGame, private LocalNotifications
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        // From here on this object gets what the game plans. TearDown takes the pointer back after
        // the base class has ended the game, so a late call still finds a living object.
        sReplacement = this;
        // Without an available question no reminders are planned, as the end of the second test
        // shows.
        Receive("get_qod", R"({"is_available": true})");
    }
    void TearDown() override
    {
        SignedInGame::TearDown();
        sReplacement = nullptr;
    }
    // Sends the game to the background. Returns the notifications that are planned then, by their ids.
    const QMap<int, Notification>& Leave()
    {
        BaseTemplateController::SetApplicationPaused(true);
        // The caller gets a reference to the living map, so the next call of Leave changes what an
        // earlier one returned.
        return waiting;
    }
    QMap<int, Notification> waiting;

private:
    // The id is the key: a second notification with the same id replaces the first.
    void Send(const Notification& notification) override { waiting[notification.id] = notification; }
    void CancelAll() override { waiting.clear(); }
};

TEST_F(Notifications, FullEnergyIsToldIfThatTakesAWhile)
{
    User& me = app->GetMyUser();
    const int capacity = app->GetParams().energy_capacity, minutes = app->GetParams().energy_renew_min;
    // With 8 missing and 60 s gone since the last one, the delay is 8 renewals less 60 s; at 5
    // minutes each that would be 2340 s. In the second case the energy is full in 60 s, which is
    // too soon to be worth a notification.
    const struct { int missing; double since; double delay; } cases[] = {{8, 60, 8.0 * minutes * 60 - 60}, {1, minutes * 60 - 60.0, 0}, {0, 0, 0}};
    for (const auto& c : cases) {
        me.energyCount = capacity - c.missing;
        me.lastEnergyAt = app->GetServerTime() - c.since;
        // Id 0 belongs to the energy. If nothing is planned, value() gives a default notification,
        // whose title is empty.
        const auto energy = Leave().value(0);
        EXPECT_NEAR(energy.delay, c.delay, 1) << c.missing;
        EXPECT_EQ(energy.title.isEmpty(), c.delay == 0);
    }
}

TEST_F(Notifications, TheQuestionOfTheDayIsToldEachDayOfAWeek)
{
    const double day = 24 * 60 * 60, time = 20 * 60 * 60;               // 20:00, as the server says
    const double now = Clock::GetEpochTimeSec(), today = std::floor(now / day) * day + time;
    // Runs to one minute before the next 20:00. If it is 21:00 now, that is -3600 + 86400 - 60 =
    // 82740 s.
    Run(today - now + (today > now ? 0 : day) - 60);
    // At 19:59 the first reminder is 60 s away. The 120 s at the end of the turn lead to 20:01,
    // when today's is over and the first one comes in a day less 60 s.
    for (const double first : {60.0, day - 60}) {
        const auto& questions = Leave();
        ASSERT_EQ(questions.size(), 7);                                 // none for the energy, which is full
        for (int i = 0; i < 7; ++i) {
            EXPECT_NEAR(questions[i + 1].delay, first + i * day, 1);
            EXPECT_FALSE(questions[i + 1].title.contains('#') || questions[i + 1].text.isEmpty());
        }
        Run(120);
    }
    // Leaving again without a question must also take back the seven reminders planned before.
    app->SetQodData({});
    EXPECT_TRUE(Leave().isEmpty());
}

TEST_F(Notifications, APushIsKeptUntilItIsFollowed)
{
    // Empty text, an object without a type, an array and a type that is no string must leave
    // nothing behind.
    for (const char* nothing : {"", "{}", "[1]", R"({"data": "x"})", R"({"type": 7})"}) {
        PushNotificationManager::OnNotificationOpened(nothing);
        EXPECT_FALSE(app->GetPushNotificationData()) << nothing;
    }
    PushNotificationManager::OnNotificationOpened(R"({"type": "vs_request", "data": "ada"})");
    ASSERT_TRUE(app->GetPushNotificationData());
    EXPECT_TRUE(app->GetPushNotificationData()->type == LinkDirectionValueType::VS_INVITE);
    EXPECT_EQ(app->GetPushNotificationData()->data, "ada");
}

// ---- The notifications of the desktop

// Gets the notifications in place of a real desktop.
struct NotificationArea : QDBusVirtualObject
{
    QString introspect(const QString&) const override { return {}; }
    bool handleMessage(const QDBusMessage& message, const QDBusConnection&) override
    {
        // Arguments 3 and 4 of Notify are the summary and the body. The signature is kept too,
        // because a desktop expects exactly these argument types.
        if (message.member() == "Notify")
            shown << message.arguments().value(3).toString() + '/' + message.arguments().value(4).toString() + '/' + message.signature();
        // True tells Qt that the message is handled, whatever its member is.
        return true;
    }
    QStringList shown;
};

TEST(LocalNotifications, GoThroughTheSessionBusAtTheirTime)
{
    QProcess bus;
    bus.start("dbus-daemon", {"--session", "--nofork", "--print-address"});
    if (!bus.waitForStarted())
        GTEST_SKIP() << "this machine has no dbus-daemon";
    ASSERT_TRUE(bus.waitForReadyRead());
    const QByteArray address = bus.readLine().trimmed();
    // This has to come before the first notification, since Qt keeps the session bus connection
    // once it is open.
    qputenv("DBUS_SESSION_BUS_ADDRESS", address);
    NotificationArea area;
    QDBusConnection desktop = QDBusConnection::connectToBus(QString::fromLatin1(address), "desktop");
    // The object is there before the name is, so nobody can find the service without it.
    ASSERT_TRUE(desktop.registerVirtualObject("/org/freedesktop/Notifications", &area));
    ASSERT_TRUE(desktop.registerService("org.freedesktop.Notifications"));

    // This one would be shown first if CancelAll did not stop it.
    LocalNotifications::Get().Send({1, "old", "text", 0.05});
    LocalNotifications::Get().CancelAll();
    LocalNotifications::Get().Send({1, "Hello", "text", 0.1});
    LocalNotifications::Get().Send({2, "tomorrow", "text", 86400});
    EXPECT_TRUE(QTest::qWaitFor([&] { return !area.shown.isEmpty(); }, 60'000));
    // Exactly one has come: neither the cancelled one nor the one that is a day away.
    EXPECT_EQ(area.shown, QStringList{"Hello/text/susssasa{sv}i"});
    LocalNotifications::Get().CancelAll();
    QDBusConnection::disconnectFromBus("desktop");
    bus.kill();
    bus.waitForFinished();
}
