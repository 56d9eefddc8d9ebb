#pragma once
#include <QVariantMap>

// Where usage events go. A phone hands them to its analytics service; here they stand in the game's log.
namespace AnalyticsService {
void Log(const QString& name, const QVariantMap& parameters = {});
void SetUserId(const QString& userId);          // the player whose events follow
}
