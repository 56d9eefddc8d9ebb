#pragma once
#include "core/BaseLayout.h"

// A bubble over the opponent while he chooses his obstacles.
class BoosterUsingBubbleLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void Show(double time = 0.3) override;
    void Hide(bool willItBeDestroyed = false) override;

private:
    void ChangeSprite();

    Image imgBooster{this, "imgBooster"};
    int mBoosterIndex = 0;
};
