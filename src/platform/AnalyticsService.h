#pragma once
#include <QVariantMap>
#include <functional>

// Where usage events go. A phone hands them to its analytics service; here they are kept in a log of this run.
namespace AnalyticsService {
struct Event
{
    QString name;
    QVariantMap parameters;
};

void Log(const QString& name, const QVariantMap& parameters = {});
const QList<Event>& GetLog();           // the last 200
}
