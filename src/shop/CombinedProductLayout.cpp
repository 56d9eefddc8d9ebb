#include "shop/CombinedProductLayout.h"
#include "engine/QmlClass.h"
#include "shop/CombinedProductItemLayout.h"
#include "shop/ShopPromoItemLayout.h"

void CombinedProductLayout::SetData(const QList<VXProduct>& products, IShopItemEvent* listener)
{
    mWhole->AddListener(listener);
    mWhole->SetData(products.last());
    for (int i = 0; i < mCombinedProductItemLayouts.size(); ++i) {
        const auto& part = mCombinedProductItemLayouts[i];
        part.SetActive(i < products.size() - 1);
        if (i >= products.size() - 1)
            continue;
        part->AddListener(listener);
        part->SetProduct(products[i]);
    }
}

QML_CLASS(CombinedProductLayout)
#include "moc_CombinedProductLayout.cpp"
