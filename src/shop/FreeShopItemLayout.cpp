#include "shop/FreeShopItemLayout.h"
#include "app/App.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/RewardLook.h"
#include "economy/TicketVideoPopup.h"
#include "economy/VideoPromoPopup.h"
#include "economy/WheelOfFortunePopup.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "mainscene/PageViewLayout.h"

namespace {
constexpr double WIDE = 490;        // two in a row
constexpr qint64 DAY = 86400;

bool CanClaim(FreeItemType type)
{
    switch (type) {
    case FreeItemType::Coin: return VideoPromoPopup::CanWatch();
    case FreeItemType::WheelSpin: return App::Instance()->GetMyUser().dailyBonusData.can_claim;
    default: return TicketVideoPopup::CountLeft() > 0;
    }
}

// In client time
double GetNextTime(FreeItemType type)
{
    const User& user = App::Instance()->GetMyUser();
    switch (type) {
    case FreeItemType::Coin: return Clock::FromServer(user.watch_earn.available_at);
    case FreeItemType::WheelSpin: return double((qint64(Clock::FromServer(user.dailyBonusData.claimed_at)) / DAY + 1) * DAY);
    default: return Clock::FromServer(user.video_ticket_reward_avl_at);
    }
}

QString GetTitle(FreeItemType type)
{
    switch (type) {
    case FreeItemType::Coin: return RewardLook::GetAmountText(App::Instance()->GetParams().GetWatchEarnParams().reward_coin_count);
    case FreeItemType::WheelSpin: return Extension::ToVXUpper(BaseLayout::GetString(Strings::WHEEL_POPUP_HEADER));
    default: return Extension::ToVXUpper(BaseLayout::GetString(Strings::SHOP_PAGE_TICKET_VIDEO_TITLE));
    }
}

Sprite GetPicture(FreeItemType type)
{
    switch (type) {
    case FreeItemType::Coin: return AppContent::GetShopCoinSprites().value(1);
    case FreeItemType::WheelSpin: return Sprites::Get("🎡");
    default: return AppContent::GetShopTicketSprites().value(0);
    }
}
}

FreeShopItemLayout* FreeShopItemLayout::Create(const View& parent, FreeItemType type)
{
    auto* item = FromTemplate<FreeShopItemLayout>("Prefabs/Items/FreeShopItemLayout", parent);
    item->SetData(type);
    return item;
}

void FreeShopItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnItem, [this] {
        switch (mType) {
        case FreeItemType::Coin: return VideoPromoPopup::Open();
        case FreeItemType::WheelSpin: return WheelOfFortunePopup::Open();
        case FreeItemType::Ticket: return TicketVideoPopup::Open();
        }
    });
}

void FreeShopItemLayout::SetData(FreeItemType type)
{
    mType = type;
    if (type != FreeItemType::Ticket)
        View(this).SetWidth(WIDE);
    imgReward.SetSprite(GetPicture(type));
    txtTitle.SetText(GetTitle(type));
    RefreshData();
}

bool FreeShopItemLayout::IsDue() const
{
    return !mIsClaimable && GetNextTime(mType) <= Clock::GetEpochTimeSec();
}

void FreeShopItemLayout::RefreshData()
{
    mIsClaimable = CanClaim(mType);
    btnItem.SetInteractable(mIsClaimable);
    btnFree.SetActive(mIsClaimable && mType == FreeItemType::WheelSpin);
    btnRewarded.SetActive(mIsClaimable && mType != FreeItemType::WheelSpin);
    imgDot.SetActive(mIsClaimable);
    const double next = GetNextTime(mType);
    txtRemainingTime.SetText(Constants::SetRemainingTimeText(next));
    txtRemainingTime.Parent().SetActive(!mIsClaimable && next > Clock::GetEpochTimeSec());
}

void FreeShopItemLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseLayout::OnEventReceive(e, datas);
    if (e == App::USER_DATA_CHANGED_EVENT || e == PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT)
        RefreshData();
}

QML_CLASS(FreeShopItemLayout)
#include "moc_FreeShopItemLayout.cpp"
