#pragma once
#include "shop/BaseShopItem.h"

// One part of a combined offer.
class CombinedProductItemLayout : public BaseShopItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetProduct(const VXProduct& product) override;

private:
    View mContentReference{this, "mContentReference"};
};
