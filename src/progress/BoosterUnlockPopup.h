#pragma once
#include "progress/BaseBoosterPopup.h"

// Announces a booster that the player has just won. Only its button closes it.
class BoosterUnlockPopup : public Popup<BoosterUnlockPopup, BaseBoosterPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    BoosterUnlockPopup* SetData(int boosterId);
};
