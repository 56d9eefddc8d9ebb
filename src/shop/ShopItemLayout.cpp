/*
 * Fills a pack's card with its picture, amount and ad-free time, and colours the background of gem
 * packs.
 */
#include "shop/ShopItemLayout.h"
#include "economy/RewardLook.h"
#include "engine/QmlClass.h"
#include "shop/NoAdsText.h"

namespace {
const QColor GEM_FACE("#702AFF");
}

void ShopItemLayout::SetData(const VXProduct& product, const Sprite& rewardSprite)
{
    SetProduct(product);
    if (product.section == ProductSectionType::GEM)
        imgBg.SetColor(GEM_FACE);
    imgReward.SetSprite(rewardSprite);
    // value(0) gives a default Reward for empty content, where [0] would be out of range.
    txtAmount.SetText(RewardLook::GetAmountText(product.content.value(0).amount));
    imgNoAds.SetActive(product.no_ads_duration != 0);
    txtNoAdsDuration.SetText(product.no_ads_duration == -1 ? "∞" : NoAdsText::GetDuration(product.no_ads_duration));
}

QML_CLASS(ShopItemLayout)
#include "moc_ShopItemLayout.cpp"
