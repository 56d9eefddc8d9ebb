#pragma once
#include "core/BaseLayout.h"
#include "protocol/EconomyMessages.h"

// A row of the achievements page: a task, the player's progress, and the coins that the task pays.
class AchievementItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static AchievementItemLayout* Create(const View& parent);
    void SetData(const Achievement& data);

private:
    Label txtTitle{this, "txtAchievementTitle"};
    Label txtAchievement{this, "txtAchievement"};
    Label txtCoinsCount{this, "txtCoinsCount"};
    Label txtProgress{this, "txtAchievementProgress"};
    Slider slAchievementProgress{this, "slAchievementProgress"};
};
