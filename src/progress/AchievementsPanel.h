#pragma once
#include "core/Panel.h"

// The page of achievements. The server has none yet, so it says that they will come.
class AchievementsPanel : public Panel<AchievementsPanel>
{
    Q_OBJECT
    QML_ELEMENT
};
