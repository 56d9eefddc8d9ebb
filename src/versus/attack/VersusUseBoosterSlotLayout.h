#pragma once
#include "core/BaseLayout.h"

// A place for one obstacle on a question that is attacked.
class VersusUseBoosterSlotLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr int NO_BOOSTER = -1;

    void SetDefault();                      // empties the place
    void SetActiveSlot();                   // marks the place as the one for the next obstacle
    void SetBooster(int boosterId);
    void SetSkipped();
    int GetBoosterId() const { return mBoosterId; }

private:
    void Fill(int boosterId, bool isActive, bool isSkipped);

    View cgActiveBoosterSlotBg{this, "cgActiveBoosterSlotBg"};
    View goSkippedBoosterSlotBg{this, "goSkippedBoosterSlotBg"};
    View goBooster{this, "goBooster"};
    Image imgBooster{this, "imgBooster"};
    int mBoosterId = NO_BOOSTER;
};
