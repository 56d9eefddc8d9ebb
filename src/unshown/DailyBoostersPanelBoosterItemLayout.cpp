#include "unshown/DailyBoostersPanelBoosterItemLayout.h"
#include "engine/QmlClass.h"

QML_CLASS(DailyBoostersPanelBoosterItemLayout)
#include "moc_DailyBoostersPanelBoosterItemLayout.cpp"
