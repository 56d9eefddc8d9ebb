#pragma once
#include "core/BaseLayout.h"

// A strip that stands for the player's boosters: in ProfileAnimPanel a new booster flies there.
class DailyBoostersLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
};
