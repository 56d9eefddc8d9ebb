#pragma once
#include "core/BaseLayout.h"

// The picture of one of the day's boosters.
class DailyBoostersPanelBoosterItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Sprite& picture) { imgBooster.SetSprite(picture); }

private:
    Image imgBooster{this, "imgBooster"};
};
