#pragma once
#include "core/BaseTemplateController.h"
#include <QVariant>

// How lively the game is at this time of day: a number that wavers around what the template gives for the hour.
class OnlinePlayerCount : public BaseTemplateController
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int refreshRate MEMBER refreshRate)                              // seconds
    Q_PROPERTY(QVariantList playerCountRangeByHours MEMBER playerCountRangeByHours)     // [first hour, last hour, players, percent to waver by]; the last one that fits counts

protected:
    void OnStart() override;

private:
    void SetValuesByHour();
    void UpdatePlayerCount();

    Label playerCountText{this, "playerCountText"};
    int refreshRate = 5;
    int playerCount = 1000;
    int changePercent = 5;
    QVariantList playerCountRangeByHours;
};
