#include "platform/AnalyticsService.h"

namespace {
constexpr int KEPT = 200;
QList<AnalyticsService::Event> sLog;
}

void AnalyticsService::Log(const QString& name, const QVariantMap& parameters)
{
    sLog.append({name, parameters});
    if (sLog.size() > KEPT)
        sLog.removeFirst();
}

const QList<AnalyticsService::Event>& AnalyticsService::GetLog()
{
    return sLog;
}
