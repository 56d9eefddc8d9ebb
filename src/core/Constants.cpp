#include "core/Constants.h"
#include "core/DateUtils.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"
#include <cmath>

namespace {
constexpr qint64 MINUTE = 60, HOUR = 3600, DAY = 86'400;

// One part of "2 d 4 h", after a blank; empty when the count is 0.
QString Part(Strings key, qint64 count)
{
    return count > 0 ? " " + LocalizationManager::GetString(key, {QString::number(count)}) : QString();
}

QString HoursText(qint64 seconds)
{
    return Part(Strings::REMAINING_TIME_HOURS, seconds % DAY / HOUR);
}

QString HoursMinutesText(qint64 seconds)
{
    return HoursText(seconds) + Part(Strings::REMAINING_TIME_MINUTES, seconds % HOUR / MINUTE);
}
}

QString Constants::GetNickNameRegexPattern()
{
    return R"(^[a-zA-Z0-9ğüşöçıİĞÜŞÖÇ \.]+$)";
}

QString Constants::GetSearchRegexPattern()
{
    return R"(^[a-zA-Z0-9ğüşöçıİĞÜŞÖÇ #\.]*$)";
}

// No two dots in a row.
QString Constants::GetInstagramRegexPattern()
{
    return R"(^(?!.*\.\.)[a-zA-Z0-9._ ]+$)";
}

QString Constants::SetRemainingTimeText(double endsAt)
{
    const double left = endsAt - DateUtils::GetEpochTimeSec();
    if (left <= 0)
        return "-";
    const qint64 seconds = std::llrint(left);
    return Part(Strings::REMAINING_TIME_DAYS, seconds / DAY).mid(1) + HoursMinutesText(seconds);
}

QString Constants::SetVersusRemainingTimeText(double endsAt)
{
    const double left = Clock::FromServer(endsAt) - DateUtils::GetEpochTimeSec();
    return left > 0 ? Part(Strings::VERSUS_LIST_ITEM_REMAINING_TIME, std::max<qint64>(1, qint64(left) / HOUR)) : "-";
}

QString Constants::SetRemainingTimeTextMinutesSeconds(double remainingSecs)
{
    const qint64 seconds = std::max<qint64>(0, std::llrint(remainingSecs)) % HOUR;
    return QString("%1:%2").arg(seconds / MINUTE, 2, 10, QChar('0')).arg(seconds % MINUTE, 2, 10, QChar('0'));
}

QString Constants::GetRemainingHoursMinutesTillMidnight()
{
    const double now = Clock::Utc().toLocalTime().time().msecsSinceStartOfDay() / 1000.0;
    return HoursMinutesText(std::llrint(DAY - 1 - now));
}

QString Constants::SetRemainingTimeTextHours(double endsAt)
{
    const double left = endsAt - DateUtils::GetEpochTimeSec();
    return left < 0 ? "-" : HoursText(std::llrint(left));
}

QString Constants::SetRemainingTimeTextHoursMinutes(double endsAt)
{
    const double left = endsAt - DateUtils::GetEpochTimeSec();
    return left < 0 ? "-" : HoursMinutesText(std::llrint(left));
}
