#include "mainscene/MainPageSideButtons.h"
#include "app/AppConfig.h"
#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "core/Extension.h"
#include "economy/DailyChestButtonLayout.h"
#include "economy/DailyChestProgress.h"
#include "economy/MainPageWatchAndEarnLayout.h"
#include "economy/MainPageWheelLayout.h"
#include "economy/WheelOfFortunePopup.h"
#include "engagement/MainPageQodLayout.h"
#include "engagement/OfferReminder.h"
#include "engine/QmlClass.h"
#include "shop/OfferButtonLayout.h"

namespace {
constexpr int OFFERS_IN_A_CROWD = 3;
}

void MainPageSideButtons::RefreshSideButtons()
{
    dailyChestButtonLayout.SetActive(DailyChestProgress::Get().IsOffered());
    dailyChestButtonLayout->RefreshChestBar(AppMatches::Instance()->GetDeltaScore());
    mWatchAndEarnLayout->CheckRewards();
    wheelLayout.SetActive(WheelOfFortunePopup::HasSpins());
    wheelLayout->UpdateUI();
    qodLayout.SetActive(AppMatches::Instance()->GetQodData().is_available);
    qodLayout->UpdateUI();
    RefreshOfferButtons();
    BalanceSideButtons();
}

// Makes the two columns equally long. If there are too many buttons, hides the one for sharing, then all but the first offers.
void MainPageSideButtons::BalanceSideButtons()
{
    const auto count = [this] { return EnabledChildrenCount(leftButtons) + EnabledChildrenCount(rightButtons); };
    if (count() > SIDE_BUTTONS_MAX_COUNT)
        HideShareEarnButton();
    if (count() > SIDE_BUTTONS_MAX_COUNT) {
        for (OfferButtonLayout* offer : mOfferButtons.mid(OFFERS_IN_A_CROWD))
            View(offer).SetActive(false);
    }
    int left = EnabledChildrenCount(leftButtons), right = EnabledChildrenCount(rightButtons);
    while (qAbs(left - right) > 1) {
        const bool isRightLonger = right > left;
        GetLastEnabledChild(isRightLonger ? rightButtons : leftButtons).SetParent(isRightLonger ? leftButtons : rightButtons, false);
        left += isRightLonger ? 1 : -1;
        right -= isRightLonger ? 1 : -1;
    }
}

// Follows the player's campaigns: offers begin and end while the page is open. A bought offer disappears here if the answer to the
// purchase was lost, so that nothing called RemoveOfferButton().
void MainPageSideButtons::RefreshOfferButtons()
{
    QList<UserCampaign> missing = AppPlayer::Instance()->GetMyUser().campaigns;
    missing.removeIf([](const UserCampaign& campaign) { return !OfferReminder::IsRunning(campaign); });
    mOfferButtons.removeIf([&missing](OfferButtonLayout* button) {
        const UserCampaign* campaign = Extension::Find(missing, &UserCampaign::product_id, button->GetProductId());
        if (!campaign) {
            View(button).Destroy();
            return true;
        }
        button->RefreshTime(*campaign);
        View(button).SetActive(true);       // BalanceSideButtons() may have hidden the offer, and may find room for it now
        missing.removeIf([button](const UserCampaign& shown) { return shown.product_id == button->GetProductId(); });
        return false;
    });
    for (const UserCampaign& campaign : missing)
        CreateOfferButton(campaign);
}

void MainPageSideButtons::CreateOfferButton(const UserCampaign& campaign)
{
    const VXProduct* product = Extension::Find(AppConfig::Instance()->GetProductsData().products, &VXProduct::product_id, campaign.product_id);
    if (!product || product->section == ProductSectionType::ONE_TIME_PROMO)
        return;
    if (OfferButtonLayout* button = OfferButtonLayout::Create(rightButtons, *product)) {
        button->SetData(*product, campaign);
        mOfferButtons.append(button);
    }
}

void MainPageSideButtons::RemoveOfferButton(const QString& productId)
{
    mOfferButtons.removeIf([&productId](OfferButtonLayout* button) {
        if (button->GetProductId() != productId)
            return false;
        View(button).Destroy();
        return true;
    });
    BalanceSideButtons();
}

int MainPageSideButtons::EnabledChildrenCount(const View& column)
{
    const QList<View> children = column.Children();
    return int(std::count_if(children.cbegin(), children.cend(), [](const View& child) { return child.IsActive(); }));
}

View MainPageSideButtons::GetLastEnabledChild(const View& column)
{
    const QList<View> children = column.Children();
    const auto last = std::find_if(children.crbegin(), children.crend(), [](const View& child) { return child.IsActive(); });
    return last == children.crend() ? View() : *last;
}

void MainPageSideButtons::RefreshLeague()
{
    const std::optional<LeaderboardData>& leaderboard = AppMatches::Instance()->GetLeaderboardData();
    if (!leaderboard)
        return;
    if (!leaderboard->leagueData.active) {
        txtLeagueRank.SetText("-");
        return;
    }
    const QString uid = AppPlayer::Instance()->GetMyUser().uid;
    for (const TopListUser& row : leaderboard->leagueData.data) {
        if (row.uid == uid) {
            txtLeagueRank.SetText(QString::number(row.rank + 1) + '.');
            return;
        }
    }
}

QML_CLASS(MainPageSideButtons)
#include "moc_MainPageSideButtons.cpp"
