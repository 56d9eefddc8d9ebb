#pragma once
#include "core/BaseLayout.h"
#include "protocol/VXProduct.h"
#include "shop/IShopItemEvent.h"

// Something that the shop sells, however it looks: it has a price, is pressed as a whole, and tells its listener. A spinner
// replaces the price while the product is being bought. Its template has a PriceTile.
class BaseShopItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void AddListener(IShopItemEvent* listener) { mListener = listener; }
    virtual void SetProduct(const VXProduct& product);
    const VXProduct& GetProduct() const { return mProduct; }
    void Interactable(bool isInteractable) { btnItem.SetInteractable(isInteractable); }
    void ShowLoader(bool isShown);
    bool IsBuying() const { return loader.IsActive(); }
    void ResetUI();

protected:
    void SetListeners() override;

private:
    Button btnItem{this, "btnItem"};
    Label txtCost{this, "txtCost"};
    Image imgCurrency{this, "imgCurrency"};
    View loader{this, "loader"};
    VXProduct mProduct;
    IShopItemEvent* mListener = nullptr;
};
