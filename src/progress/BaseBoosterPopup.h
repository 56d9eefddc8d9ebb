#pragma once
#include "core/Popup.h"
#include "engine/Tween.h"

struct BoosterData;

// A booster and what it does, on a box that jumps up in front of a turning light. Its template has a BoosterFrame.
class BaseBoosterPopup : public BasePopup
{
    Q_OBJECT
    QML_ANONYMOUS

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnHide() override;

    const BoosterData* Describe(int boosterId);     // null if the booster is in no catalogue

    Label txtBoosterTitle{this, "txtBoosterTitle"};

private:
    Image imgBooster{this, "imgBooster"};
    View imgLight{this, "imgLight"};
    Label txtBoosterType{this, "txtBoosterType"};
    Label txtBoosterInfo{this, "txtBoosterInfo"};
    Button btnContinue{this, "btnContinue"};
    TweenId mEntrance = 0;
};
