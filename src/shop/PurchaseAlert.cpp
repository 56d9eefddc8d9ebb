#include "shop/PurchaseAlert.h"
#include "ui/AlertPopup.h"

void PurchaseAlert::Ask(QObject* buyer, std::function<void()> buy)
{
    static QPointer<AlertPopup> sAlert;
    if (sAlert && !sAlert->IsDestroyed())
        return;
    sAlert = AlertPopup::Create()
        ->SetMessage(BaseLayout::GetString(Strings::SHOP_PAGE_PURCHASE_ALERT_POPUP_MESSAGE))
        ->SetNegativeButton(BaseLayout::GetString(Strings::SHOP_PAGE_PURCHASE_ALERT_POPUP_NEGATIVE_BUTTON))
        ->SetPositiveButton(BaseLayout::GetString(Strings::SHOP_PAGE_PURCHASE_ALERT_POPUP_POSITIVE_BUTTON), [buyer = QPointer(buyer), buy = std::move(buy)] {
            if (buyer)
                buy();
        }, true)
        ->SetCancelable(true);
    sAlert->Show();
}
