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

    static LocalNotifications& Get();       // the service of this device
    inline static LocalNotifications* sReplacement = nullptr;       // set by tests: Get() gives it instead

    virtual ~LocalNotifications() = default;
    virtual void Send(const Notification& notification) = 0;
    virtual void CancelAll() = 0;           // all that have not been shown yet
};
