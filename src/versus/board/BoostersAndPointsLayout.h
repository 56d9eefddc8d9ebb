#pragma once
#include "core/BaseLayout.h"

// A player's points on one question and the obstacles that were thrown at him there.
class BoostersAndPointsLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isExtraLife MEMBER mIsExtraLife NOTIFY isExtraLifeChanged)     // the points are those of the question that an extra life gave

public:
    void SetData(int score, const BoosterType& booster1, const BoosterType& booster2, bool isExtraLife);

signals:
    void isExtraLifeChanged();

private:
    static void ShowBooster(const Image& image, const BoosterType& booster);

    Image imgBooster1{this, "imgBooster1"};
    Image imgBooster2{this, "imgBooster2"};
    Label txtScore{this, "txtScore"};
    bool mIsExtraLife = false;
};
