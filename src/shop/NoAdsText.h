#pragma once
#include "core/LocalizationManager.h"

// A time without advertisements, in whole weeks if it is that.
namespace NoAdsText {
inline QString GetDuration(int days)
{
    const bool isWeeks = days % 7 == 0;
    return QString::number(isWeeks ? days / 7 : days) + ' ' + LocalizationManager::GetString(isWeeks ? Strings::SHOP_PAGE_NO_ADS_WEEK : Strings::SHOP_PAGE_NO_ADS_DAY);
}
}
