#pragma once
#include "core/BaseManager.h"
#include <QList>

enum class LocalNotificationType { Energy, Qod };

// The notifications that call the player back to the game: when the energy is full, and once a day for the question of the day.
// They are planned anew whenever the player leaves the game.
class LocalNotificationManager : public BaseManager<LocalNotificationManager>
{
public:
    void OnPause();
    void CancelNotifications();
    void SetNotifications();

private:
    void ScheduleEnergyNotification();
    void ScheduleQodNotification();
    void ScheduleNotification(const QString& title, const QString& message, double delay, LocalNotificationType notifType);
    int GetNextNotifId() const { return mScheduledNotifIds.isEmpty() ? 1 : mScheduledNotifIds.last() + 1; }

    QList<int> mScheduledNotifIds;
};
