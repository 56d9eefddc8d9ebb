/*
 * Turns a product into the question that stands before its purchase: rewards and ad-free time
 * become one text, the price another, and only the positive button runs the callback.
 */
#include "shop/PurchaseAlert.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/RewardLook.h"
#include "protocol/VXProduct.h"
#include "shop/NoAdsText.h"
#include "ui/AlertPopup.h"

namespace {
QString ContentsOf(const VXProduct& product)
{
    QStringList things;
    for (const Reward& reward : product.content)
        things << RewardLook::GetText(reward);
    if (product.no_ads_duration != 0)
        things << Extension::ToVXCapital(NoAdsText::GetText(product.no_ads_duration));
    return things.join(", ");
}

QString PriceOf(const VXProduct& product)
{
    // A currency other than GEM is shown as a price in coins.
    return RewardLook::GetText(product.currency == CurrencyType::GEM ? VXContentType::GEM : VXContentType::COIN, {}, 0, product.cost);
}
}

void PurchaseAlert::Ask(const VXProduct& product, QObject* buyer, std::function<void()> buy)
{
    // Static, so all callers share one question: while it is up, a further call returns without
    // asking, and its `buy` is dropped. The QPointer becomes null by itself once the popup is
    // deleted.
    static QPointer<AlertPopup> sAlert;
    if (sAlert && !sAlert->IsDestroyed())
        return;
    sAlert = AlertPopup::Create()
        ->SetMessage(BaseLayout::GetString(Strings::SHOP_PAGE_PURCHASE_ALERT_POPUP_MESSAGE, ContentsOf(product), PriceOf(product)))
        ->SetNegativeButton(BaseLayout::GetString(Strings::SHOP_PAGE_PURCHASE_ALERT_POPUP_NEGATIVE_BUTTON))
        ->SetPositiveButton(BaseLayout::GetString(Strings::SHOP_PAGE_PURCHASE_ALERT_POPUP_POSITIVE_BUTTON), [buyer = QPointer(buyer), buy = std::move(buy)] {
            if (buyer)
                buy();
        }, true)
        ->SetCancelable(true);
    sAlert->Show();
}
