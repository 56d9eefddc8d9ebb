#pragma once
#include "core/BaseLayout.h"
#include "protocol/DeltaCurrencyData.h"

// A small signed amount that rises from where a currency was spent or earned, and is gone.
class SmallCurrencyAnimation : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor positiveColor MEMBER positiveColor)
    Q_PROPERTY(QColor negativeColor MEMBER negativeColor)

public:
    static SmallCurrencyAnimation* Create(const View& parent);      // the button or price tag where it happened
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
