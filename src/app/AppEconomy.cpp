/*
 * Applies the server's answers about purchases, rewards, energy and gems to the player's balances,
 * reports them to the analytics and lets the header play the change. There are two kinds of
 * answer. Some bring an amount to add, which goes through Earn or OnPurchased to ChangeBalances;
 * others bring the new total, which is written over the old one after the difference has been
 * taken. The user from GetMyUser is changed in place, so the order of reading and writing matters
 * throughout.
 */
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "engine/Clock.h"
#include "engine/Tween.h"
#include "profile/ProfileEvents.h"
#include "protocol/EconomyMessages.h"
#include "protocol/SwipeMessages.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double DAY = 86400;
constexpr double CHEST_OPENS_IN = 2.5;          // as long as its animation
constexpr double COMPLETION_AT_THE_LATEST = 5;  // when no balance on the screen counts a purchase in

// The types that the analytics count as currency. Trophies aren't among them, though DeltaOf has a
// field for them. A type added here needs one in DeltaOf as well, because OnPurchased uses that
// pointer without a test.
std::optional<CurrencyType> CurrencyOf(VXContentType type)
{
    switch (type) {
    case VXContentType::GEM: return CurrencyType::GEM;
    case VXContentType::COIN: return CurrencyType::COIN;
    case VXContentType::TICKET: return CurrencyType::TICKET;
    case VXContentType::ENERGY: return CurrencyType::ENERGY;
    default: return {};
    }
}

// Points into the given delta, so the result is valid only as long as that delta. Null for content
// that isn't a balance, such as an item.
int* DeltaOf(DeltaCurrencyData& delta, VXContentType type)
{
    switch (type) {
    case VXContentType::GEM: return &delta.deltaGem;
    case VXContentType::COIN: return &delta.deltaCoin;
    case VXContentType::TICKET: return &delta.deltaTicket;
    case VXContentType::ENERGY: return &delta.deltaEnergy;
    case VXContentType::TROPHY: return &delta.deltaTrophy;
    default: return nullptr;
    }
}

int ClampEnergy(int energy)
{
    // With a capacity of 30, 35 becomes 30 and −1 becomes 0. The capacity itself must not be
    // negative, as qBound needs its limits in order.
    return qBound(0, energy, AppConfig::Instance()->GetParams().energy_capacity);
}
}

// A reward that arrives at once.
void AppPlayer::Earn(const Reward& reward, const QString& itemName)
{
    if (const auto currency = CurrencyOf(reward.content_type))
        AnalyticsManager::Instance()->VirtualCurrencyChanged(true, reward.amount, *currency, itemName);
    DeltaCurrencyData delta;
    if (int* change = DeltaOf(delta, reward.content_type)) {
        *change = reward.amount;
        // The header plays the full reward, but the balance takes only the energy that there is
        // room for. With 28 of 30 and a reward of 5, the header shows 5 and the balance gets 2. If
        // the player already has more than the capacity, the outer qMax makes it 0, so that
        // nothing is taken away.
        DeltaCurrencyData real = delta;
        real.deltaEnergy = qMin(delta.deltaEnergy, qMax(0, AppConfig::Instance()->GetParams().energy_capacity - GetMyUser().energyCount));
        ChangeBalances(real);
    }
    AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT.Send(delta);
}

void AppPlayer::ShowProfileImage(ProfileImageType type)
{
    GetMyUser().customization.profile_img_type = type;
    SetMyUser(GetMyUser());
}

// ---- Purchases with soft currency

void AppPlayer::OnPurchased(const PurchaseResponse& reply)
{
    IndicatorLayout::HideIndicator();
    const auto report = [&reply](bool isEarned, double amount, CurrencyType currency) {
        AnalyticsManager::Instance()->VirtualCurrencyChanged(isEarned, amount, currency, reply.product_id);
    };
    // They differ by the price. For 100 coins bought with 50 gems, change holds −50 gems and +100
    // coins, while shown holds only the +100 coins.
    DeltaCurrencyData shown, change;       // what the header plays, and what the balances change by
    // A price in another currency, such as real money, leaves the balances alone and isn't
    // reported here.
    if (reply.currency == CurrencyType::GEM || reply.currency == CurrencyType::COIN) {
        report(false, reply.cost, reply.currency);
        (reply.currency == CurrencyType::GEM ? change.deltaGem : change.deltaCoin) -= int(reply.cost);
    }
    for (const Reward& line : reply.content) {
        if (const auto currency = CurrencyOf(line.content_type)) {
            report(true, line.amount, *currency);
            *DeltaOf(change, line.content_type) += line.amount;
            *DeltaOf(shown, line.content_type) += line.amount;
        } else if (line.content_type == VXContentType::ITEM) {
            AddBoughtItem(line);
        }
    }

    User& user = GetMyUser();
    // −1 stands for no advertisements for good, a positive number for days, and 0 for a purchase
    // without this content.
    if (reply.no_ads_duration == -1) {
        user.noAdsEndsAt = shown.deltaNoAd = -1;
    } else if (reply.no_ads_duration >= 1) {
        // A negative end is permanent and must not be turned into a date. Otherwise the days are
        // added to the time that is left: 2 remaining days and 7 bought make 9. If the old end has
        // passed, qMax counts from now.
        if (user.noAdsEndsAt >= 0)
            user.noAdsEndsAt = qMax(user.noAdsEndsAt, Clock::GetEpochTimeSec()) + reply.no_ads_duration * DAY;
        shown.deltaNoAd = reply.no_ads_duration;
    }

    const auto& products = AppConfig::Instance()->GetProductsData().products;
    const auto product = std::find_if(products.cbegin(), products.cend(), [&reply](const VXProduct& other) { return other.product_id == reply.product_id; });
    // Campaigns and one-time offers are settled only for products in the catalogue; the balances
    // and items above don't depend on it.
    if (product != products.cend()) {
        if (user.campaigns.removeIf([&reply](const UserCampaign& campaign) { return campaign.product_id == reply.product_id; }) > 0)
            AppEvents::ON_PROMO_PRODUCT_PURCHASED_EVENT.Send(reply.product_id);
        for (const VXProduct& other : products) {       // the parts of a combined offer go together
            // Buying a decoy product uses up all the decoys in the catalogue. Another product uses
            // up only itself, and only if it can be bought once. The list is checked first, so an
            // id isn't added twice.
            const bool isUsedUp = product->is_decoy ? other.is_decoy : product->one_time_use && other.product_id == product->product_id;
            if (isUsedUp && !user.one_time_products.contains(other.product_id))
                user.one_time_products.append(other.product_id);
        }
    }

    // Items, advertisements and campaigns are already in the user by now; only the balances wait
    // for the completion. The listeners get this copy to see the final amounts while the real ones
    // are still the old.
    User afterwards = user;
    afterwards.gemCount += change.deltaGem;
    afterwards.coinCount += change.deltaCoin;
    afterwards.ticketCount += change.deltaTicket;
    afterwards.energyCount += change.deltaEnergy;
    // Handed to the listeners and to the delay below, so it can be called more than once. The
    // copies share one flag through the pointer, and the first call sets it. With a plain bool
    // each copy would have its own, and the purchase would be added twice.
    const PurchaseCompletion complete = [this, change, shown, isDone = std::make_shared<bool>(false)] {
        if (std::exchange(*isDone, true))
            return;
        ChangeBalances(change);
        AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT.Send(shown);
    };
    if (reply.no_ads_duration == -1)
        AppEvents::ON_NOAD_PRODUCT_PURCHASED_EVENT.Send(afterwards);
    AppEvents::ON_PURCHASED_EVENT.Send(afterwards, complete);
    // Makes sure that the balances change even if no listener calls the completion. The delay
    // belongs to the application object, so a change of scene doesn't end it.
    Tween::Delay(App::Instance(), COMPLETION_AT_THE_LATEST, complete);
}

void AppPlayer::AddBoughtItem(const Reward& item)
{
    User& user = GetMyUser();
    // An upload is a right and not a possession: it sets a state and doesn't enter the inventory.
    if (item.item_type == ItemType::PROFILE_UPLOAD) {
        AnalyticsManager::Instance()->LogEvent("Profile_Picture_Upload_Bought");
        user.customization.profile_upload_state = ProfileUploadState::AVAILABLE;
        ProfileEvents::PROFILE_UPLOAD_PURCHASED.Send();
        return;
    }
    user.inventory.append({item.item_type, item.item_id});
    // A cover, emote pack or avatar is put on at once and gets a dot under its own key. Other
    // items just lie in the inventory.
    switch (ItemType(item.item_type)) {
    case ItemType::COVER_IMAGE:
        AppSettings::Instance()->AddDot(PreferenceKey::DOT_ACTIVE_COVERS, item.item_id);
        user.customization.cover_image = item.item_id;
        break;
    case ItemType::EMOTE_PACK:
        AppSettings::Instance()->AddDot(PreferenceKey::DOT_ACTIVE_EMOTES, item.item_id);
        user.customization.emote_pack = item.item_id;
        break;
    case ItemType::AVATAR:
        AppSettings::Instance()->AddDot(PreferenceKey::DOT_ACTIVE_AVATARS, item.item_id);
        user.customization.avatar_id = item.item_id;
        // Without this, a player who shows a photo would not see the new avatar.
        user.customization.profile_img_type = ProfileImageType::AVATAR;
        break;
    default:
        break;
    }
}

void AppPlayer::OnPurchaseRefused(const QString& error)
{
    IndicatorLayout::HideIndicator();
    const auto reason = Extension::GetEnum<SuccessResponseErrorType>(error);
    // For any other reason only the indicator is taken away, with no alert from here.
    if (reason != SuccessResponseErrorType::INSUFFICIENT_GEM && reason != SuccessResponseErrorType::INSUFFICIENT_GOLD)
        return;
    const bool isGem = reason == SuccessResponseErrorType::INSUFFICIENT_GEM;
    AlertPopup::Create(BaseLayout::GetSafeArea())
        ->SetMessage(BaseUtilityController::GetString(isGem ? Strings::INSUFFICIENT_GEM : Strings::INSUFFICIENT_GOLD), isGem ? CurrencyType::GEM : CurrencyType::COIN)
        ->SetPositiveButton(BaseUtilityController::GetString(Strings::OK_BUTTON_TEXT))
        ->SetCancelable<AlertPopup>(true)
        ->Show();
}

// ---- Videos and the chest

void AppPlayer::OnWatchEarnClaimed(const ClaimedVideoPromoResponse& reply)
{
    GetMyUser().watch_earn = reply.data;
    Reward reward;
    reward.content_type = VXContentType::COIN;
    // The reply has no amount, so it is taken from the parameters.
    reward.amount = AppConfig::Instance()->GetParams().GetWatchEarnParams().reward_coin_count;
    Earn(reward, "video_promo");
    DeltaCurrencyData delta;
    // Earn has already changed the balance. This delta only tells the listeners how much it was.
    delta.deltaCoin = reward.amount;
    AppEvents::VIDEO_PROMO_VIDEO_REWARD_CLAIMED.Send(delta);
}

void AppPlayer::OnVideoTicketClaimed(const ClaimVideoTicketRewardResponse& reply)
{
    GetMyUser().video_ticket_reward_count = reply.video_ticket_reward_count;
    GetMyUser().video_ticket_reward_avl_at = reply.video_ticket_reward_avl_at;
    Reward reward = reply.reward;
    // The type is set here, so the amount counts as tickets whatever type the reply names.
    reward.content_type = VXContentType::TICKET;
    Earn(reward, "video_ticket");
}

void AppPlayer::OnVideoEnergyClaimed(const ClaimVideoEnergyRewardResponse& reply)
{
    Reward reward;
    reward.content_type = VXContentType::ENERGY;
    reward.amount = reply.amount;
    Earn(reward, "video_energy");
}

void AppPlayer::OnChestClaimed(const ClaimDailyChestResponse& reply)
{
    // The balance waits as well as the header, so that the coins or gems don't show before the
    // chest is open. The reward is copied, since the reply may be gone by then. An empty chest
    // earns nothing.
    if (reply.reward.content_type != VXContentType::NONE)
        Tween::Delay(App::Instance(), CHEST_OPENS_IN, [this, reward = reply.reward] { Earn(reward, "daily_chest"); });
}

// ---- Energy and gems whose new amount the server tells

void AppPlayer::OnEnergyBought(const BuyEnergyResponse& reply)
{
    User& user = GetMyUser();
    const int gems = reply.gem - user.gemCount;
    DeltaCurrencyData delta;
    // Must come before the new amounts are written, or the difference would be 0. The header gets
    // the server's difference, while the stored energy is limited to the capacity.
    delta.deltaEnergy = reply.energy - user.energyCount;
    user.gemCount = qMax(0, reply.gem);
    user.energyCount = ClampEnergy(reply.energy);
    user.lastEnergyAt = reply.last_energy_at;
    SetMyUser(user);
    AnalyticsManager::Instance()->VirtualCurrencyChanged(false, gems, CurrencyType::GEM, "buy_energy");
    AnalyticsManager::Instance()->VirtualCurrencyChanged(true, delta.deltaEnergy, CurrencyType::ENERGY, "buy_energy");
    AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT.Send(delta);
}

void AppPlayer::OnEnergyConsumed(const ConsumeEnergyResponse& reply)
{
    User& user = GetMyUser();
    // The reply has the new total, not what was used, so applying it twice does no harm. Nothing
    // is played in the header.
    user.energyCount = ClampEnergy(reply.energy);
    user.lastEnergyAt = reply.last_energy_at;
    SetMyUser(user);
}

// Takes the new total and not a difference. From 120 to 100, the header gets −20; the stored
// amount doesn't go below 0.
void AppPlayer::SetGems(int gems, const QString& itemName)
{
    User& user = GetMyUser();
    DeltaCurrencyData delta;
    delta.deltaGem = gems - user.gemCount;
    user.gemCount = qMax(0, gems);
    SetMyUser(user);
    AnalyticsManager::Instance()->VirtualCurrencyChanged(false, delta.deltaGem, CurrencyType::GEM, itemName);
    AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT.Send(delta);
}

void AppPlayer::OnSwipeMore(const CurrentGemResponse& reply)
{
    // The reply carries the new number of gems, so SetGems works out the difference.
    SetGems(reply.gem, "buy_swipe_more");
}

void AppPlayer::OnSwipeAction(const SwipeActionResponse& reply)
{
    if (reply.funds.gem - GetMyUser().gemCount < 1)
        return;
    SetGems(reply.funds.gem, lastSwipeActionType == SwipeActionType::UNDO ? "buy_undo" : lastSwipeActionType == SwipeActionType::SUPERLIKE ? "buy_superlike" : "");
}
