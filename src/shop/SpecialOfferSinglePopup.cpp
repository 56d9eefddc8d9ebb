/*
 * Shows one offer in a popup, with its rewards, ad-free time, discount and the time that is left.
 * The buy button holds the product, and FindCampaign uses it to look up the campaign, both when
 * the popup is filled and when user data changes. Pictures of items are collected in mLooks while
 * the content is built, and fly off after a purchase. The popup hides after that purchase or when
 * its campaign has gone, and each time reports to ReminderManager.
 */
#include "shop/SpecialOfferSinglePopup.h"
#include "app/AppContent.h"
#include "app/AppEvents.h"
#include "app/AppPlayer.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "economy/RewardLook.h"
#include "engagement/ReminderManager.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "shop/BaseShopItem.h"
#include "shop/NoAdsText.h"
#include "ui/MovingPicture.h"

namespace {
constexpr double FLIGHT_TIME = 0.5, HIDES_AFTER = 0.1;
}

void SpecialOfferSinglePopup::Open(const VXProduct& product)
{
    CreatePopup<SpecialOfferSinglePopup>(true)->SetData(product)->Show();
}

// ---- What is offered

SpecialOfferSinglePopup* SpecialOfferSinglePopup::SetData(const VXProduct& product)
{
    // Comes first, because FindCampaign below takes the product's id from the button.
    btnBuy->SetProduct(product);
    picture->SetSprite(AppContent::Instance()->GetOfferPopup(product.templateName));
    txtTitle.SetText(Extension::ToVXUpper(GetString(product.title)));
    txtDescription.SetText(GetString(product.desc));
    for (const Label& label : {txtTitle, txtDescription})
        label.SetActive(!label.Text().isEmpty());
    discount.SetActive(product.discount >= 1);
    txtDiscountPercent.SetText(LocalizationManager::GetPercentage(QString::number(product.discount)));

    const UserCampaign* campaign = FindCampaign();
    // Remembers whether there was a campaign at the start. Without this, a popup for an offer that
    // never had one would close at the next change of user data.
    mWasOffered = campaign;
    timeContainer.SetActive(campaign);
    if (campaign)
        txtRemainingTime.SetText(Constants::SetRemainingTimeText(Clock::FromServer(campaign->ends_at)));

    for (const Reward& reward : product.content)
        AddContent(reward, &reward == &product.content.first());
    adContentObj.SetActive(product.no_ads_duration != 0);
    // The ad-free time comes after the rewards and needs a plus only if there are some.
    adContentObj.Find("plus").SetActive(!product.content.isEmpty());
    txtAdContent.SetText(NoAdsText::GetText(product.no_ads_duration));
    return this;
}

void SpecialOfferSinglePopup::AddContent(const Reward& reward, bool isFirst)
{
    const View content = mContentReference.Clone();
    const Image look(content.Find("imgContent"));
    look.SetSprite(RewardLook::GetSprite(reward));
    Label(content.Find("txtContent")).SetText(Extension::ToVXUpper(RewardLook::GetText(reward)));
    content.Find("plus").SetActive(!isFirst);
    // Only items fly after a purchase, so gems, coins and the like aren't kept.
    if (reward.content_type == VXContentType::ITEM)
        mLooks.append(look);
}

const UserCampaign* SpecialOfferSinglePopup::FindCampaign() const
{
    const QList<UserCampaign>& campaigns = AppPlayer::Instance()->GetMyUser().campaigns;
    return Extension::Find(campaigns, &UserCampaign::product_id, btnBuy->GetProduct().product_id);
}

// ---- How it ends

// The items fly to the player's picture, or to the middle of a screen that has none.
void SpecialOfferSinglePopup::OnPurchased()
{
    const QPointF target = GetSafeArea().Find("profilePictureContainer").WorldPosition() + QPointF(0, 20);
    for (const View& look : std::as_const(mLooks)) {
        // The popup starts to hide after 0.1 seconds, but the flight takes 0.5. The picture
        // therefore leaves the popup's content first, and is destroyed when it arrives.
        look.SetParent(GetSafeArea());
        Tween::Scale(look, 0.4, FLIGHT_TIME).Ease(QEasingCurve::OutSine);
        Tween::MoveWorld(look, target, FLIGHT_TIME).Ease(QEasingCurve::OutSine).OnComplete([look] { look.Destroy(); });
    }
    // From here on each picture belongs to its own animation, and a further call must not move it
    // again.
    mLooks.clear();
    Tween::Delay(this, HIDES_AFTER, [this] { Hide(); });
}

// Closes when the offer is over, or was bought though the answer got lost.
void SpecialOfferSinglePopup::OnEventReceive(int e, const QVariantList& datas)
{
    BaseOfferPopup::OnEventReceive(e, datas);
    // While a purchase waits for its answer, the campaign may already be gone from the user data.
    // The popup then stays, so that OnPurchased can still show the flight.
    if (e == AppEvents::USER_DATA_CHANGED_EVENT && mWasOffered && !btnBuy->IsBuying() && !FindCampaign())
        Hide();
}

void SpecialOfferSinglePopup::OnHide()
{
    BaseOfferPopup::OnHide();
    // Runs however the popup was closed, so the reminders hear of it after a purchase too.
    ReminderManager::Instance()->OnReminderClosed(0);
}

QML_CLASS(SpecialOfferSinglePopup)
#include "moc_SpecialOfferSinglePopup.cpp"
