#include "core/DateUtils.h"
#include "core/Extension.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"

namespace {
constexpr qint64 MS_FROM_YEAR_1_TO_1970 = 62'135'596'800'000;
}

qint64 DateUtils::GetNowMs()
{
    return GetUtcNowMs() + Clock::Utc().toLocalTime().offsetFromUtc() * 1000;
}

qint64 DateUtils::GetNowSec()
{
    return GetNowMs() / 1000;
}

qint64 DateUtils::GetUtcNowMs()
{
    return MS_FROM_YEAR_1_TO_1970 + Clock::Utc().toMSecsSinceEpoch();
}

qint64 DateUtils::GetUtcNowSec()
{
    return GetUtcNowMs() / 1000;
}

QString DateUtils::GetPastTimeString(qint64 createdTime)
{
    using enum Strings;
    static constexpr struct { int seconds; Strings one, many; } UNITS[] = {
        {86'400, MY_PROFILE_PANEL_MATCH_HISTORY_TIME_DAY_AGO, MY_PROFILE_PANEL_MATCH_HISTORY_TIME_DAYS_AGO},
        {3600, MY_PROFILE_PANEL_MATCH_HISTORY_TIME_HOUR_AGO, MY_PROFILE_PANEL_MATCH_HISTORY_TIME_HOURS_AGO},
        {60, MY_PROFILE_PANEL_MATCH_HISTORY_TIME_MINUTE_AGO, MY_PROFILE_PANEL_MATCH_HISTORY_TIME_MINUTES_AGO},
    };
    const qint64 age = qint64(Clock::GetServerTime() - createdTime);
    for (const auto& unit : UNITS) {
        if (const qint64 count = age / unit.seconds; count > 0)
            return Extension::ToVXLower(LocalizationManager::GetString(count == 1 ? unit.one : unit.many, {QString::number(count)}));
    }
    return Extension::ToVXLower(LocalizationManager::GetString(MY_PROFILE_PANEL_MATCH_HISTORY_TIME_JUST_NOW));
}

QString DateUtils::GetUtcNowDateString()
{
    return QLocale::system().toString(Clock::Utc(), QLocale::ShortFormat);
}
