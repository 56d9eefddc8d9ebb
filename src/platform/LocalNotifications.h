#pragma once
#include <QString>

// Notifications that the system shows at their time, whatever the player does then.
class LocalNotifications
{
public:
    struct Notification
    {
        int id;
        QString title, text;
        double delay;                       // in seconds
    };

    static LocalNotifications& Get();       // the device's
    inline static LocalNotifications* sReplacement = nullptr;       // a test's own, in its place

    virtual ~LocalNotifications() = default;
    virtual void Send(const Notification& notification) = 0;
    virtual void CancelAll() = 0;           // that have not been shown yet
};
