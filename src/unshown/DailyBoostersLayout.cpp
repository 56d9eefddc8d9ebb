#include "unshown/DailyBoostersLayout.h"
#include "engine/QmlClass.h"

QML_CLASS(DailyBoostersLayout)
#include "moc_DailyBoostersLayout.cpp"
