/*
 * Fills an offer's card and keeps its time and tooltip up to date. SetData writes the rewards
 * twice: with colours for the card, and plain into mContents, from which a click on the picture
 * makes the tooltip. The remaining time comes from the player's campaigns and is read in SetData
 * and again when the main page changes its tab. OnUpdate closes the tooltip at a press outside it.
 */
#include "shop/ShopPromoItemLayout.h"
#include "app/AppContent.h"
#include "app/AppPlayer.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/RewardLook.h"
#include "engine/Clock.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "mainscene/PageViewLayout.h"
#include "shop/NoAdsText.h"
#include "ui/MovingPicture.h"
#include "ui/TooltipPopup.h"

namespace {
const QString HIGHLIGHT = "ffe32a";

bool IsHighlighted(VXContentType type)
{
    return type == VXContentType::GEM || type == VXContentType::ITEM;
}
}

void ShopPromoItemLayout::SetData(const VXProduct& product)
{
    SetProduct(product);
    const MovingSprite sprite = AppContent::Instance()->GetOfferShopItem(product.templateName);
    picture->SetSprite(sprite);
    // Without a valid colour in the content, the tile keeps the one it has.
    if (sprite.face.isValid())
        tile.SetColor(sprite.face);
    // Must come after SetProduct, because RefreshTime looks for the campaign by the stored
    // product's id.
    RefreshTime();
    txtTitle.SetText(Extension::ToVXUpper(GetString(product.title)));
    txtTitle.SetActive(!txtTitle.Text().isEmpty());

    // A card can be filled again, and the old lines would otherwise stay in the tooltip.
    mContents.clear();
    QStringList lines;
    for (const Reward& reward : product.content) {
        const QString text = RewardLook::GetText(reward);
        mContents << (reward.content_type == VXContentType::ITEM ? Extension::ToVXUpper(text) : text);
        lines << (IsHighlighted(reward.content_type) ? Extension::Colorize(mContents.last(), HIGHLIGHT) : mContents.last());
    }
    if (product.no_ads_duration != 0) {
        // A negative duration has no end: the card then shows only the words, in upper case and
        // highlighted. With a limited duration the time stands first and is highlighted alone.
        const bool isForGood = product.no_ads_duration < 0;
        const QString noAds = isForGood ? Extension::ToVXUpper(GetString(Strings::SHOP_NO_ADS)) : Extension::ToVXCapital(GetString(Strings::SHOP_NO_ADS));
        const QString time = !isForGood ? Extension::ToVXCapital(NoAdsText::GetDuration(product.no_ads_duration)) : QString();
        // Without a time the text would begin with a space, which trimmed() takes off.
        mContents << (time + ' ' + noAds).trimmed();
        lines << (time.isEmpty() ? Extension::Colorize(noAds, HIGHLIGHT) : Extension::Colorize(time, HIGHLIGHT) + ' ' + noAds);
    }
    txtContent.SetColoredText(lines.join('\n'));

    // A discount of 0 hides the badge. Its text is set all the same.
    goDiscount.SetActive(product.discount >= 1);
    txtDiscountPercent.SetText(LocalizationManager::GetPercentage(QString::number(product.discount)));
}

void ShopPromoItemLayout::RefreshTime()
{
    const QList<UserCampaign>& campaigns = AppPlayer::Instance()->GetMyUser().campaigns;
    const UserCampaign* campaign = Extension::Find(campaigns, &UserCampaign::product_id, GetProduct().product_id);
    // An offer without a campaign, such as one that is sold only once, has no end to show, so the
    // whole box around the label is hidden.
    txtRemainingTime.Parent().SetActive(campaign);
    if (campaign)
        txtRemainingTime.SetText(Constants::SetRemainingTimeText(Clock::FromServer(campaign->ends_at)));
}

void ShopPromoItemLayout::SetListeners()
{
    BaseShopItem::SetListeners();
    WhenClicked(btnRewardImage, [this] {
        // The pointer is null again once the tooltip is deleted. Until then further clicks don't
        // put a second one on top.
        if (mTooltipPopup)
            return;
        mTooltipPopup = TooltipPopup::Create(GetSafeArea());
        mTooltipPopup->SetData(btnRewardImage, mContents.join('\n'));
    });
}

void ShopPromoItemLayout::OnUpdate()
{
    BaseShopItem::OnUpdate();
    // Only the bubble itself counts as inside, so a press on the rest of the popup closes it too.
    if (mTooltipPopup && Input::WentPointerDown() && !View(mTooltipPopup).Find("rtToolTip").Contains(Input::PointerPosition()))
        mTooltipPopup->Hide();
}

void ShopPromoItemLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseShopItem::OnEventReceive(e, datas);
    if (e == PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT)
        RefreshTime();
}

QML_CLASS(ShopPromoItemLayout)
#include "moc_ShopPromoItemLayout.cpp"
