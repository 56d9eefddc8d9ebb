#pragma once
#include "core/BaseManager.h"
#include "protocol/SharedEnums.h"

enum class AdType;
struct AdImpressionData;

// The one place that reports how the game is used. It names the player's id, and nothing that opens an account.
class AnalyticsManager : public BaseManager<AnalyticsManager>
{
public:
    void PanelOpen(const QString& parameterValue);
    void SignedUp(const QString& method);
    void SetUserId(const QString& userId);
    void AppOpen();
    void Login(const QString& method = {});
    void Logout();
    void DeleteAccount();
    void LevelUp(int level);
    void PostScore(int value);
    void Score(const QString& name, int value);
    void Share(const QString& name);
    void LogEvent(const QString& name);
    void LogEvent(const QString& name, double value);
    void LogEvent(const QString& name, const QString& parameterValue);
    void VirtualCurrencyChanged(bool isEarned, double value, CurrencyType currencyType, const QString& itemName);
    void AdImpression(const AdImpressionData& impression, AdType adType);
};
