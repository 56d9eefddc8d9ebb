#pragma once
#include "core/BaseLayout.h"

struct LeagueData;

// The name of the player's league, and how long its season still runs.
class LeaderboardHeaderLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const LeagueData& leagueData);

private:
    Label txtTitle{this, "txtTitle"};
    View remainingTimeContainer{this, "remainingTimeContainer"};
    Label txtReminingTime{this, "txtReminingTime"};
};
