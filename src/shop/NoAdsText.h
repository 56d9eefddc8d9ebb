#pragma once
#include "core/Extension.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"

// A time without advertisements, in weeks if the days are whole weeks.
namespace NoAdsText {
inline QString GetDuration(int days)
{
    const bool isWeeks = days % 7 == 0;
    return QString::number(isWeeks ? days / 7 : days) + ' ' + LocalizationManager::GetString(isWeeks ? Strings::SHOP_PAGE_NO_ADS_WEEK : Strings::SHOP_PAGE_NO_ADS_DAY);
}

// "1 WEEK NO ADS"; -1 day is for ever.
inline QString GetText(int days)
{
    return Extension::ToVXUpper((days > 0 ? GetDuration(days) + ' ' : QString()) + LocalizationManager::GetString(Strings::SHOP_NO_ADS));
}
}
