#include "unshown/SpecialOfferPopup.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "economy/RewardLook.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"
#include "shop/BaseShopItem.h"
#include "shop/NoAdsText.h"
#include "unshown/DailyRewards.h"

SpecialOfferPopup* SpecialOfferPopup::SetData(const VXProduct& product, const DailyRewards& dailyRewards)
{
    btnBuy->SetProduct(product);
    txtAdTitle.SetText(GetString(Strings::MAIN_PAGE_VIDEO_PROMO_POPUP_TITLE, RewardLook::GetAmountText(dailyRewards.coin_reward.amount)));
    txtBuyTitle.SetText(GetString(product.title));
    noAdsPanel.SetActive(product.no_ads_duration != 0);
    txtNoAds.SetText(NoAdsText::GetText(product.no_ads_duration));
    return this;
}

void SpecialOfferPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnWatch, [] {
        AdManager::Instance()->ShowVideo("coin", [](AdResult result) {
            if (result == AdResult::WATCHED)
                App::Instance()->owedClaims.Owe(WebSocketDataType::CLAIM_VIDEO_PROMO_REQUEST);
        });
    });
}

void SpecialOfferPopup::OnShopItemClicked(const VXProduct& product)
{
    AnalyticsManager::Instance()->LogEvent("offer_popup_buy_clicked", product.product_id);
    Popup::OnShopItemClicked(product);
}

void SpecialOfferPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::CLAIM_VIDEO_PROMO_RESPONSE)
        Hide();
}

QML_CLASS(SpecialOfferPopup)
#include "moc_SpecialOfferPopup.cpp"
