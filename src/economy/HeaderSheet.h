#pragma once
#include "core/Popup.h"
#include "economy/MainHeaderLayout.h"

// A sheet from below, over which the player's balances come down from above.
class HeaderSheet : public BaseSheet
{
    Q_OBJECT
    QML_ANONYMOUS

protected:
    void PrepareUi() override;
    void OnPointerDown(QPointF worldPosition) override;
    void Draw(double shown) override;

private:
    View rtHeader{this, "rtHeader"};
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
};
