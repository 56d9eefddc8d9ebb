/*
 * Books purchases, and balances that replies bring, into the player's record. A purchase reply
 * tells a price and the contents, so OnPurchased() works out the balances itself; handlers such as
 * OnEnergyBought() take the new amount from the reply and derive the difference for the animation
 * and the analytics. SetEnergy(), SetGems() and UseUp() change the record silently, so their
 * callers have to tell the screens afterwards, through TellMyUser() or SetAndShow().
 */
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "profile/ProfileEvents.h"
#include "protocol/EconomyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/SwipeMessages.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double DAY = 86400;
}

// ---- Purchases with coins and gems

void AppPlayer::OnPurchased(const PurchaseResponse& reply)
{
    IndicatorLayout::HideIndicator();
    User& user = GetMyUser();
    if (reply.currency == CurrencyType::GEM || reply.currency == CurrencyType::COIN) {
        // A reference, so that the subtraction lands in the record. It stops at zero: 30 gems less
        // a cost of 50 leave 0.
        int& balance = reply.currency == CurrencyType::GEM ? user.gemCount : user.coinCount;
        balance = qMax(0, balance - int(reply.cost));
        AnalyticsManager::Instance()->VirtualCurrencyChanged(false, reply.cost, reply.currency, reply.product_id);
    }
    DeltaCurrencyData gain;
    bool isUploadBought = false;
    for (const Reward& line : reply.content) {
        if (line.content_type == VXContentType::ITEM && line.item_type == ItemType::PROFILE_UPLOAD) {
            isUploadBought = true;
            user.customization.profile_upload_state = ProfileUploadState::AVAILABLE;
            AnalyticsManager::Instance()->LogEvent("Profile_Picture_Upload_Bought");
        } else if (line.content_type == VXContentType::ITEM) {
            AddItem(line.item_type, line.item_id);
            Wear(line.item_type, line.item_id);
        } else if (line.content_type != VXContentType::TROPHY) {
            // Bought energy goes through Add() rather than Earn() and may therefore exceed the
            // energy limit. Trophies among the contents are skipped.
            gain += Add(line, reply.product_id);
        }
    }
    if (reply.no_ads_duration == -1) {
        user.noAdsEndsAt = gain.deltaNoAd = -1;
    } else if (reply.no_ads_duration >= 1) {
        // A negative end, as set above, stays as it is when days are bought later. Otherwise the
        // days count from the running end or from now, whichever is later: an end of 5000, a
        // server time of 2000 and 1 day give 5000 + 86400 = 91400.
        if (user.noAdsEndsAt >= 0)
            user.noAdsEndsAt = qMax(user.noAdsEndsAt, App::Instance()->GetServerTime()) + reply.no_ads_duration * DAY;
        gain.deltaNoAd = reply.no_ads_duration;
    }
    // Comes before SetAndShow(), so that the record the screens hear already has the product used
    // up.
    const bool isOfferUsed = UseUp(reply.product_id);

    SetAndShow(gain);
    if (isUploadBought)
        ProfileEvents::PROFILE_UPLOAD_PURCHASED.Send();
    if (isOfferUsed)
        AppEvents::ON_PROMO_PRODUCT_PURCHASED_EVENT.Send(reply.product_id);
    if (reply.no_ads_duration == -1)
        AppEvents::ON_NOAD_PRODUCT_PURCHASED_EVENT.Send(user);
    AppEvents::ON_PURCHASED_EVENT.Send();
    OnPriceBooked();
}

// When an answer came too late, the profile that was read meanwhile may have the price taken off already.
void AppPlayer::OnPriceBooked()
{
    if (mIsAnswerMissed)
        App::Instance()->ReadProfileAgain();
}

// Returns whether the product was offered to the player. The parts of a combined offer are used up together.
bool AppPlayer::UseUp(const QString& productId)
{
    const auto& products = AppConfig::Instance()->GetProductsData().products;
    const VXProduct* product = Extension::Find(products, &VXProduct::product_id, productId);
    if (!product)
        return false;
    User& user = GetMyUser();
    for (const VXProduct& other : products) {
        // A decoy uses up every decoy in the list, itself included. Another product uses up just
        // itself, and only if it is for one-time use.
        const bool isUsedUp = product->is_decoy ? other.is_decoy : product->one_time_use && other.product_id == productId;
        if (isUsedUp && !user.one_time_products.contains(other.product_id))
            user.one_time_products.append(other.product_id);
    }
    // Repeatable products get here too, so their campaign also ends with the purchase.
    return user.campaigns.removeIf([&productId](const UserCampaign& campaign) { return campaign.product_id == productId; }) > 0;
}

void AppPlayer::OnPurchaseRefused(const QString& error)
{
    IndicatorLayout::HideIndicator();
    // An error that names neither shortage gets the general alert, except NOT_SIGNED_IN, which
    // shows none.
    const auto reason = Extension::GetEnum<SuccessResponseErrorType>(error);
    if (reason == SuccessResponseErrorType::INSUFFICIENT_GEM)
        AlertPopup::ShowMessage(BaseUtilityController::GetString(Strings::INSUFFICIENT_GEM), CurrencyType::GEM);
    else if (reason == SuccessResponseErrorType::INSUFFICIENT_GOLD)
        AlertPopup::ShowMessage(BaseUtilityController::GetString(Strings::INSUFFICIENT_GOLD), CurrencyType::COIN);
    else if (error != Connection::NOT_SIGNED_IN)
        AlertPopup::ShowMessage(BaseUtilityController::GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
}

// ---- Balances whose new amount the server tells

void AppPlayer::SetBalances(int coins, int gems)
{
    ChangeMyUser([=](User& user) {
        user.coinCount = coins;
        user.gemCount = gems;
    });
}

void AppPlayer::SetEnergy(int energy, double lastEnergyAt)
{
    // With a capacity of 20, a reply of 25 is stored as 20 and one of -1 as 0.
    GetMyUser().energyCount = qBound(0, energy, AppConfig::Instance()->GetParams().energy_capacity);
    GetMyUser().lastEnergyAt = lastEnergyAt;
}

// Returns how many gems were spent.
int AppPlayer::SetGems(int gems, const QString& itemName)
{
    int& balance = GetMyUser().gemCount;
    // 50 gems before and 30 in the reply give 20 spent and a balance of 30. With 80 in the reply
    // the result is -30, which is logged as 30 gems gained.
    const int spent = balance - qMax(0, gems);
    balance -= spent;
    if (spent != 0)
        AnalyticsManager::Instance()->VirtualCurrencyChanged(spent < 0, qAbs(spent), CurrencyType::GEM, itemName);
    return spent;
}

void AppPlayer::OnEnergyBought(const BuyEnergyResponse& reply)
{
    // Must be taken before SetEnergy() overwrites the old count: going from 3 to 10 is a gain of
    // 7.
    const DeltaCurrencyData gain{.deltaEnergy = reply.energy - GetMyUser().energyCount};
    SetGems(reply.gem, "buy_energy");
    SetEnergy(reply.energy, reply.last_energy_at);
    AnalyticsManager::Instance()->VirtualCurrencyChanged(true, gain.deltaEnergy, CurrencyType::ENERGY, "buy_energy");
    SetAndShow(gain);
}

// Called for the boosters of all players in the match.
void AppPlayer::OnBoosterUsed(const PlayerUsedBoosterResponse& reply)
{
    User& user = GetMyUser();
    // The message of another player has to stop here, or that player's balances would replace the
    // ones in this record.
    if (reply.uid != user.uid)
        return;
    user.freeUsageData.joker_used |= reply.GetBoosterType() == BoosterType::JOKER;
    const int coins = user.coinCount - qMax(0, reply.coin);
    user.coinCount -= coins;
    // SetGems() runs in any case, because it also books the gems. The change of coins is logged
    // only if the gems stayed the same.
    if (SetGems(reply.gem, "boosterPanel_booster") == 0 && coins != 0)
        AnalyticsManager::Instance()->VirtualCurrencyChanged(coins < 0, qAbs(coins), CurrencyType::COIN, "boosterPanel_booster");
    TellMyUser();
}

void AppPlayer::OnSwipeMore(const CurrentGemResponse& reply)
{
    // The minus turns gems spent into a change of the balance: 20 spent become a deltaGem of -20.
    SetAndShow({.deltaGem = -SetGems(reply.gem, "buy_swipe_more")});
}

void AppPlayer::OnSwipeAction(const SwipeActionResponse& reply)
{
    // The kind of swipe comes from lastSwipeActionType, not from the reply. An undo once marked as
    // used stays marked after other swipes.
    GetMyUser().freeUsageData.undo_used |= lastSwipeActionType == SwipeActionType::UNDO;
    SetGems(reply.funds.gem, lastSwipeActionType == SwipeActionType::UNDO ? "buy_undo" : lastSwipeActionType == SwipeActionType::SUPERLIKE ? "buy_superlike" : "");
    TellMyUser();
}
