#pragma once
#include "progress/BaseBoosterPopup.h"

// What one booster does.
class BoosterInfoSinglePopup : public Popup<BoosterInfoSinglePopup, BaseBoosterPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    BoosterInfoSinglePopup* SetData(int boosterId);
};
