#pragma once
#include "core/BaseLayout.h"

class CombinedProductItemLayout;
class IShopItemEvent;
class ShopPromoItemLayout;
struct VXProduct;

// An offer whose parts are also sold one by one.
class CombinedProductLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static CombinedProductLayout* Create(const View& parent) { return FromTemplate<CombinedProductLayout>("Prefabs/Items/CombinedProductLayout", parent); }
    void SetData(const QList<VXProduct>& products, IShopItemEvent* listener);       // the parts, then the whole offer

private:
    Widget<ShopPromoItemLayout> mWhole{this, "mWhole"};
    ViewList<Widget<CombinedProductItemLayout>> mCombinedProductItemLayouts{this, "mCombinedProductItemLayouts"};
};
