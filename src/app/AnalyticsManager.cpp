/*
 * Reports what players do by turning calls into named events with parameters, which go to
 * AnalyticsService at once; SetUserId passes on an id instead. Nothing is kept here, so the
 * methods need no order among themselves. Event names and parameter keys are plain strings that no
 * compiler checks, so a misspelt one is simply logged as another event or parameter.
 */
#include "app/AnalyticsManager.h"
#include "platform/AdService.h"
#include "platform/AnalyticsService.h"

using AnalyticsService::Log;

void AnalyticsManager::PanelOpen(const QString& parameterValue)
{
    Log("screen_view", {{"screen_name", parameterValue}});
}

void AnalyticsManager::SignedUp(const QString& method)
{
    Log("sign_up", {{"method", method}});
}

void AnalyticsManager::SetUserId(const QString& userId)
{
    AnalyticsService::SetUserId(userId);
}

void AnalyticsManager::AppOpen()
{
    Log("app_open");
}

void AnalyticsManager::Login(const QString& method)
{
    // Only a null string, the default argument, means a guest. An empty string that isn't null is
    // logged as it is.
    Log("login", {{"method", method.isNull() ? "guest" : method}});
}

void AnalyticsManager::Logout()
{
    Log("logout");
}

void AnalyticsManager::DeleteAccount()
{
    Log("delete_account");
}

void AnalyticsManager::LevelUp(int level)
{
    Log("level_up", {{"level", level}});
}

void AnalyticsManager::PostScore(int value)
{
    Score("post_score", value);
}

void AnalyticsManager::Score(const QString& name, int value)
{
    Log(name, {{"score", value}});
}

void AnalyticsManager::Share(const QString& name)
{
    Log("share", {{"screen_name", name}});
}

void AnalyticsManager::LogEvent(const QString& name)
{
    Log(name);
}

void AnalyticsManager::LogEvent(const QString& name, double value)
{
    Log(name, {{"value", value}});
}

void AnalyticsManager::LogEvent(const QString& name, const QString& parameterValue)
{
    Log(name, {{"value", parameterValue}});
}

void AnalyticsManager::VirtualCurrencyChanged(bool isEarned, double value, CurrencyType currencyType, const QString& itemName)
{
    // The name comes from the description of the enum value, so changing that description also
    // changes what is logged here.
    const QString currency = Extension::GetDescription(currencyType).toUpper();
    // The event name alone tells earning from spending; `value` is passed on with its sign
    // unchanged.
    Log(isEarned ? "earn_virtual_currency" : "spend_virtual_currency", {{"value", value}, {"virtual_currency_name", currency}, {"item_name", itemName}});
}

void AnalyticsManager::AdImpression(const AdImpressionData& impression, AdType adType)
{
    Log("ad_impression", {{"ad_platform", "local"}, {"ad_source", impression.Network}, {"ad_unit_name", impression.AdSpaceId},
                          {"ad_format", Extension::GetDescription(adType)}, {"value", impression.Revenue}, {"currency", impression.Currency}});
    // The same impression is logged a second time under other keys, so adding up the revenue of
    // both events would count it twice.
    Log("AdImpression", {{"value_to_sum", impression.Revenue}, {"fb_currency", impression.Currency}, {"fb_description", Extension::GetDescription(adType)}});
}
