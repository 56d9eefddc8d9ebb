#include "progress/AchievementsPanel.h"
#include "engine/QmlClass.h"

QML_CLASS(AchievementsPanel)
#include "moc_AchievementsPanel.cpp"
