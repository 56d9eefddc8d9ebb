/*
 * Writes usage events and the player's id to the game's log; an event's parameters follow its name
 * as compact JSON.
 */
#include "platform/AnalyticsService.h"
#include "core/L.h"
#include <QJsonDocument>
#include <QJsonObject>

void AnalyticsService::Log(const QString& name, const QVariantMap& parameters)
{
    L::E("AnalyticsService", name + ' ' + QJsonDocument(QJsonObject::fromVariantMap(parameters)).toJson(QJsonDocument::Compact), LogEnvType::DEV);
}

void AnalyticsService::SetUserId(const QString& userId)
{
    L::E("AnalyticsService", "user " + userId, LogEnvType::DEV);
}
