#pragma once
#include "shop/BaseShopItem.h"

// One part of a combined offer.
class CombinedProductItemLayout : public BaseShopItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const VXProduct& product);

private:
    View mContentReference{this, "mContentReference"};
};
