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

// When there are too many, sharing gives way first, and then all offers but the first ones.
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

void MainPageSideButtons::CreateOfferButtons()
{
    const QList<VXProduct>& products = AppConfig::Instance()->GetProductsData().products;
    for (const UserCampaign& campaign : AppPlayer::Instance()->GetMyUser().campaigns) {
        if (!OfferReminder::IsRunning(campaign))
            continue;
        const VXProduct* product = Extension::Find(products, &VXProduct::product_id, campaign.product_id);
        OfferButtonLayout* button = product ? OfferButtonLayout::Create(rightButtons, *product) : nullptr;
        if (!button)
            continue;
        button->SetData(*product, campaign);
        View(button).SetActive(product->section != ProductSectionType::ONE_TIME_PROMO);
        mOfferButtons.append(button);
    }
}

// One that was bought may be gone without a word, when the answer was lost.
void MainPageSideButtons::RefreshOfferButtons()
{
    const QList<UserCampaign>& campaigns = AppPlayer::Instance()->GetMyUser().campaigns;
    mOfferButtons.removeIf([&campaigns](OfferButtonLayout* button) {
        const UserCampaign* campaign = Extension::Find(campaigns, &UserCampaign::product_id, button->GetProductId());
        if (!campaign || !OfferReminder::IsRunning(*campaign)) {
            View(button).Destroy();
            return true;
        }
        button->RefreshTime(*campaign);
        return false;
    });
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
