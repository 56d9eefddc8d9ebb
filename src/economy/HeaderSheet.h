#pragma once
#include "core/Popup.h"
#include "economy/MainHeaderLayout.h"

// A sheet from below, over which the player's balances come down from above.
class HeaderSheet : public BaseSheet, public IMainHeaderEvent
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void OnBuyButtonClicked(CurrencyType currencyType) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnPointerDown(QPointF worldPosition) override;
    void Draw(double shown) override;

private:
    View rtHeader{this, "rtHeader"};
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
};
