#include "shop/OfferButtonLayout.h"
#include "app/AnalyticsManager.h"
#include "app/AppContent.h"
#include "core/Constants.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "protocol/User.h"
#include "shop/SpecialOfferSinglePopup.h"
#include "ui/MovingPicture.h"

OfferButtonLayout* OfferButtonLayout::Create(const View& parent, const VXProduct& product)
{
    const MovingSprite sprite = AppContent::Instance()->GetOfferButton(product.templateName);
    if (sprite.IsNull() || AppContent::Instance()->GetOfferPopup(product.templateName).IsNull())
        return nullptr;
    auto* button = FromTemplate<OfferButtonLayout>("Prefabs/Items/OfferButtonLayout", parent);
    button->setObjectName(product.product_id + "_OfferButton");
    button->picture->SetSprite(sprite);
    if (sprite.face.isValid())
        button->tile.SetColor(sprite.face);
    return button;
}

void OfferButtonLayout::SetData(const VXProduct& product, const UserCampaign& campaign)
{
    mProduct = product;
    RefreshTime(campaign);
    discount.SetActive(product.discount >= 1);
    txtDiscountPercent.SetText(LocalizationManager::GetPercentage(QString::number(product.discount)));
    btnOfferDetail.SetOnClick([this] {
        PlaySound(Audio::BUTTON_CLICK);
        OpenDetail();
    });
}

void OfferButtonLayout::RefreshTime(const UserCampaign& campaign)
{
    txtTimer.SetText(Constants::SetRemainingTimeText(Clock::FromServer(campaign.ends_at)).trimmed().section(' ', 0, 3));    // the two largest units
}

void OfferButtonLayout::OpenDetail()
{
    AnalyticsManager::Instance()->LogEvent("offer_button_clicked", mProduct.product_id);
    SpecialOfferSinglePopup::Open(mProduct);
}

QML_CLASS(OfferButtonLayout)
#include "moc_OfferButtonLayout.cpp"
