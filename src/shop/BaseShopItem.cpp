#include "shop/BaseShopItem.h"
#include "app/AppContent.h"
#include "economy/RewardLook.h"
#include "engine/QmlClass.h"

void BaseShopItem::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnItem, [this] {
        if (mListener)
            mListener->OnShopItemClicked(mProduct);
    });
}

void BaseShopItem::SetProduct(const VXProduct& product)
{
    mProduct = product;
    txtCost.SetText(RewardLook::GetAmountText(product.cost));
    imgCurrency.SetSprite(AppContent::GetCurrencySprites().value(int(CurrencyType(product.currency))));
    ResetUI();
}

void BaseShopItem::ShowLoader(bool isShown)
{
    loader.SetActive(isShown);
}

void BaseShopItem::ResetUI()
{
    Interactable(true);
    ShowLoader(false);
}

QML_CLASS(BaseShopItem)
#include "moc_BaseShopItem.cpp"
