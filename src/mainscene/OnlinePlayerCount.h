#pragma once
#include "core/BaseTemplateController.h"
#include <QVariant>

// Shows how many players are online. The number is made up: it varies around the one that the template gives for the hour of the day.
class OnlinePlayerCount : public BaseTemplateController
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int refreshRate MEMBER refreshRate)      // seconds between two numbers
    // Rows of [first hour, last hour, players, percent to vary by]. The last row that fits the hour counts.
    Q_PROPERTY(QVariantList playerCountRangeByHours MEMBER playerCountRangeByHours)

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
