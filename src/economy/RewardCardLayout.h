#pragma once
#include "core/BaseLayout.h"

struct Reward;

// A card with a reward on its front: in the daily chest, and among those from which the player picks one.
class RewardCardLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Reward& reward);                 // face down
    void SetVisible(bool visible, double delay = 0, bool isQuiet = false);     // turns the card over; ignored while it turns
    void SetVisibleImmediately(bool visible);

protected:
    void ShowReward(const Reward& reward);

private:
    View wholeCardContainer{this, "wholeCardContainer"};
    View backFaceContainer{this, "backFaceContainer"};
    View frontFaceContainer{this, "frontFaceContainer"};
    View imgBg{this, "imgBg"};
    Image imgRew{this, "imgRew"};
    Label txtRewAmount{this, "txtRewAmount"};

    bool isAnimatingVisible = false;
};
