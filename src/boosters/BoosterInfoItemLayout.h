#pragma once
#include "core/BaseLayout.h"

// One booster explained, in the list of all boosters.
class BoosterInfoItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static BoosterInfoItemLayout* Create(const View& parent);
    void SetData(int boosterId);

private:
    Image imgBooster{this, "imgBooster"};
    Label txtTitle{this, "txtTitle"};
    Label txtDesc{this, "txtDesc"};
    Label txtBoosterType{this, "txtBoosterType"};
    View imgDot{this, "imgDot"};
};
