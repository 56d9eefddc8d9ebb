#pragma once
#include "core/BaseLayout.h"
#include "protocol/DeltaCurrencyData.h"

// A small amount, such as "+5", that rises from the place where a currency was spent or earned, and vanishes.
class SmallCurrencyAnimation : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor positiveColor MEMBER positiveColor)
    Q_PROPERTY(QColor negativeColor MEMBER negativeColor)

public:
    static SmallCurrencyAnimation* Create(const View& parent);      // parent: the button or price tag where the currency was spent or earned
    void SetData(const DeltaCurrencyData& dcd);                     // shows the first of coin, gem, ticket, energy that changed

private:
    void StartAnimating();

    View mSmallCurrencyContainer{this, "mSmallCurrencyContainer"};
    View mCanvasGroup{this, "mCanvasGroup"};
    Label txtAmount{this, "txtAmount"};
    Image imgCurrency{this, "imgCurrency"};
    QColor positiveColor, negativeColor;
    int amount = 0;
};
