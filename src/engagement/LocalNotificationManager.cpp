/*
 * Plans the notifications when the game pauses: one for the moment the energy is full, and one a
 * day for seven days about the question of the day. All delays are seconds from now, worked out
 * from the data at that moment.
 */
#include "engagement/LocalNotificationManager.h"
#include "app/AppConfig.h"
#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "core/LocalizationManager.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engine/Clock.h"
#include "platform/LocalNotifications.h"
#include <QRandomGenerator>
#include <QTime>
#include <cmath>

namespace {
constexpr int DAYS = 7;
constexpr double DAY = 24 * 60 * 60;
}

void LocalNotificationManager::OnPause()
{
    // Comes first because SetNotifications may return early: after signing out, too, nothing old
    // stays planned.
    CancelNotifications();
    SetNotifications();
}

void LocalNotificationManager::CancelNotifications()
{
    mScheduledNotifIds.clear();
    LocalNotifications::Get().CancelAll();
}

void LocalNotificationManager::SetNotifications()
{
    const QString& uid = AppPlayer::Instance()->GetMyUser().uid;
    if (uid.isEmpty() || uid != PreferenceHelper::GetUId())         // the player has signed out
        return;
    ScheduleEnergyNotification();
    ScheduleQodNotification();
}

void LocalNotificationManager::ScheduleEnergyNotification()
{
    const Params& params = AppConfig::Instance()->GetParams();
    const User& me = AppPlayer::Instance()->GetMyUser();
    const int missing = params.energy_capacity - me.energyCount;
    if (!params.energy_notification_available || missing <= 0)
        return;
    // With 5 missing and 2 renewed at a time, 3 steps are needed; at 10 minutes each the energy is
    // full 1800 seconds after lastEnergyAt. qMax prevents a division by zero.
    const double steps = std::ceil(missing / double(qMax(1, params.energy_renew_amount)));
    const double delay = Clock::FromServer(me.lastEnergyAt) + steps * params.energy_renew_min * 60 - Clock::GetEpochTimeSec();
    if (delay > 0 && delay >= params.energy_notification_min_minutes * 60)
        ScheduleNotification(LocalizationManager::GetString(Strings::LN_ENERGY_FULL_TITLE), LocalizationManager::GetString(Strings::LN_ENERGY_FULL_TEXT),
                             delay, LocalNotificationType::Energy);
}

void LocalNotificationManager::ScheduleQodNotification()
{
    const QTime time = QTime::fromString(AppConfig::Instance()->GetParams().qod_notification_time, "H:m");
    QStringList texts = LocalizationManager::GetAllWithPrefix("LN_QOD_TEXT_").values();
    texts.removeIf([](const QString& text) { return text.count('#') != 1; });       // one '#' separates the title from the message
    if (!time.isValid() || !AppMatches::Instance()->GetQodData().is_available || texts.isEmpty())
        return;
    // Shuffled once and then taken in turn, so no entry comes again before all were used: with 3
    // texts, day 3 repeats that of day 0.
    std::shuffle(texts.begin(), texts.end(), *QRandomGenerator::global());
    const double now = Clock::GetEpochTimeSec();
    // Whole days since the epoch begin at midnight UTC, so the time counts as UTC. For 12:30,
    // second 45000, at second 50000 of the day, the time has passed: a day is added, and the first
    // delay is 81400 seconds.
    double next = std::floor(now / DAY) * DAY + time.msecsSinceStartOfDay() / 1000;
    if (next <= now)
        next += DAY;
    for (int day = 0; day < DAYS; ++day) {
        const QString& text = texts[day % texts.size()];
        ScheduleNotification(text.section('#', 0, 0), text.section('#', 1), next + day * DAY - now, LocalNotificationType::Qod);
    }
}

void LocalNotificationManager::ScheduleNotification(const QString& title, const QString& message, double delay, LocalNotificationType notifType)
{
    // Energy has id 0 and is scheduled first. The daily ones count on from the last id, or from 1
    // in an empty list, so they get 1 to 7 either way and don't collide with it.
    const int id = notifType == LocalNotificationType::Qod ? GetNextNotifId() : int(notifType);
    mScheduledNotifIds.append(id);
    LocalNotifications::Get().Send({id, title, message, delay});
}
