#include "shop/CombinedProductItemLayout.h"
#include "economy/RewardLook.h"
#include "engine/QmlClass.h"

void CombinedProductItemLayout::SetProduct(const VXProduct& product)
{
    BaseShopItem::SetProduct(product);
    for (const Reward& reward : product.content) {
        const View content = mContentReference.Clone();
        const Label amount(content.Find("txtAmount"));
        Image(content.Find("imgCurrency")).SetSprite(RewardLook::GetSprite(reward));
        amount.SetText(RewardLook::GetAmountText(reward.amount));
        amount.SetActive(reward.content_type != VXContentType::ITEM);
    }
}

QML_CLASS(CombinedProductItemLayout)
#include "moc_CombinedProductItemLayout.cpp"
