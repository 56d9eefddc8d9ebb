#pragma once
#include "core/BaseLayout.h"

// The strip that stands for the player's boosters.
class DailyBoostersLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
};
