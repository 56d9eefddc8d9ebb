/*
 * Adds rewards to the player's record and decides when the header shows them. A handler usually
 * passes its reward to Earn(), which books it and returns what was really added. SetAndShow() then
 * tells the record and starts the header animation at once, while the wheel, the question of the
 * day and a new level are only told here and played by their screens. The chest lies between the
 * two, with a delayed animation. The league reward is already in the profile's balances, so here
 * it is only marked as shown.
 */
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "app/UnseenGain.h"
#include "core/PreferenceHelper.h"
#include "engine/Tween.h"
#include "protocol/EconomyMessages.h"
#include "protocol/QodMessages.h"

namespace {
constexpr double CHEST_OPENS_IN = 2.5;          // seconds, as long as the chest's animation

// Ties a content type to its count in User and its change in DeltaCurrencyData, so that one piece
// of code can book any balance.
struct Balance
{
    int User::* count;
    int DeltaCurrencyData::* delta;
    std::optional<CurrencyType> currency;       // none for trophies
};

const Balance* FindBalance(VXContentType type)
{
    static const QHash<VXContentType, Balance> sBalances{
        {VXContentType::GEM, {&User::gemCount, &DeltaCurrencyData::deltaGem, CurrencyType::GEM}},
        {VXContentType::COIN, {&User::coinCount, &DeltaCurrencyData::deltaCoin, CurrencyType::COIN}},
        {VXContentType::TICKET, {&User::ticketCount, &DeltaCurrencyData::deltaTicket, CurrencyType::TICKET}},
        {VXContentType::ENERGY, {&User::energyCount, &DeltaCurrencyData::deltaEnergy, CurrencyType::ENERGY}},
        {VXContentType::TROPHY, {&User::trophyCount, &DeltaCurrencyData::deltaTrophy, {}}}};
    const auto balance = sBalances.constFind(type);
    // The pointer stays valid because the table is static and const. Null means that the type has
    // no balance, as with items.
    return balance == sBalances.cend() ? nullptr : &*balance;
}

Reward MakeReward(VXContentType type, int amount)
{
    Reward reward;
    reward.content_type = type;
    reward.amount = amount;
    return reward;
}
}

DeltaCurrencyData AppPlayer::GetGain(const Reward& reward)
{
    DeltaCurrencyData gain;
    if (const Balance* balance = FindBalance(reward.content_type))
        gain.*balance->delta = reward.amount;
    return gain;
}

// Adds the reward to the record and returns the gain. An item changes no balance.
DeltaCurrencyData AppPlayer::Add(const Reward& reward, const QString& itemName)
{
    if (const Balance* balance = FindBalance(reward.content_type)) {
        User& user = GetMyUser();
        user.*balance->count += reward.amount;
        // Runs after any balance but has an effect only when trophies pass the old best.
        user.bestTrophyCount = qMax(user.bestTrophyCount, user.trophyCount);
        if (balance->currency)
            AnalyticsManager::Instance()->VirtualCurrencyChanged(true, reward.amount, *balance->currency, itemName);
    }
    return GetGain(reward);
}

// Energy that is given, not bought, stops at its limit.
DeltaCurrencyData AppPlayer::Earn(const Reward& reward, const QString& itemName)
{
    // The limit never takes away energy the player already has. With a capacity of 20, 18 and a
    // reward of 5 make 23, cut to 20, a gain of 2; with 25 at the start the count stays 25 and the
    // gain is 0.
    const int before = GetMyUser().energyCount, most = qMax(before, AppConfig::Instance()->GetParams().energy_capacity);
    DeltaCurrencyData gain = Add(reward, itemName);
    GetMyUser().energyCount = qMin(GetMyUser().energyCount, most);
    // For a reward other than energy both counts are the same, so this is 0 and the other changes
    // in the gain stay untouched.
    gain.deltaEnergy = GetMyUser().energyCount - before;
    return mLastGain = gain;
}

void AppPlayer::AddItem(ItemType type, int id)
{
    static const QHash<ItemType, PreferenceKey> sMarks{
        {ItemType::BOOSTER, PreferenceKey::DOT_ACTIVE_BOOSTERS}, {ItemType::AVATAR, PreferenceKey::DOT_ACTIVE_AVATARS},
        {ItemType::EMOTE_PACK, PreferenceKey::DOT_ACTIVE_EMOTES}, {ItemType::COVER_IMAGE, PreferenceKey::DOT_ACTIVE_COVERS},
        {ItemType::REACTION, PreferenceKey::DOT_ACTIVE_REACTIONS}};
    GetMyUser().inventory.append({type, id});
    // Item types missing from the table are added to the inventory without a dot.
    if (const auto mark = sMarks.constFind(type); mark != sMarks.cend())
        AppSettings::Instance()->AddDot(*mark, id);
}

// The balances on the screen leave the gain out as long as the returned object lives.
std::shared_ptr<UnseenGain> AppPlayer::SetUnseen(const DeltaCurrencyData& gain)
{
    // Has to exist before TellMyUser(), or the screens would hear the new balances with the gain
    // already in them.
    const auto unseen = std::make_shared<UnseenGain>(gain);
    TellMyUser();
    return unseen;
}

void AppPlayer::SetAndShow(const DeltaCurrencyData& gain)
{
    // The variable has to stay even though nothing reads it: without it the object would end
    // before the event is sent, and the header would show the gain before its animation.
    const auto unseen = SetUnseen(gain);        // hides the gain until HeaderAnimPanel takes it over, if this scene has one
    AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT.Send(gain);
}

// ---- Rewards that are played at once

void AppPlayer::OnWatchEarnClaimed(const ClaimedVideoPromoResponse& reply)
{
    GetMyUser().watch_earn = reply.data;
    // The number of coins comes from the app's parameters, not from the reply.
    const DeltaCurrencyData gain = Earn(MakeReward(VXContentType::COIN, AppConfig::Instance()->GetParams().GetWatchEarnParams().reward_coin_count), "video_promo");
    SetAndShow(gain);
    AppEvents::VIDEO_PROMO_VIDEO_REWARD_CLAIMED.Send(gain);
}

void AppPlayer::OnVideoTicketClaimed(const ClaimVideoTicketRewardResponse& reply)
{
    // Both values are taken over from the reply, while the counts of energy and share rewards
    // below are raised here by one.
    GetMyUser().video_ticket_reward_count = reply.video_ticket_reward_count;
    GetMyUser().video_ticket_reward_avl_at = reply.video_ticket_reward_avl_at;
    SetAndShow(Earn(MakeReward(VXContentType::TICKET, reply.reward.amount), "video_ticket"));
}

void AppPlayer::OnVideoEnergyClaimed(const ClaimVideoEnergyRewardResponse& reply)
{
    ++GetMyUser().video_energy_reward_count;
    SetAndShow(Earn(MakeReward(VXContentType::ENERGY, reply.amount), "video_energy"));
}

void AppPlayer::OnShareRewardClaimed(const ClaimShareRewardResponse& reply)
{
    ++GetMyUser().shareRewardClaimCnt;
    SetAndShow(Earn(MakeReward(VXContentType::COIN, reply.amount), "shareRewardEarned"));
}

void AppPlayer::OnRateRewardClaimed(const ClaimRateRewardResponse& reply)
{
    GetMyUser().rate_rewarded = true;
    GetMyUser().coinCount += reply.amount;
    // The coins were added directly and not by Earn(), so GetLastGain() doesn't tell this reward.
    SetAndShow({.deltaCoin = reply.amount});
}

void AppPlayer::OnTrophyRoadClaimed(const ClaimTrophyRoadRewardResponse& reply)
{
    const TrophyRoadItemData& step = reply.road_item;
    User& user = GetMyUser();
    // Set before the cases part, so that the step counts as claimed whatever it pays.
    user.trophyRoadId = reply.trophy_road_id;
    if (step.content_type == VXContentType::TROPHY || step.content_type == VXContentType::NONE)
        return TellMyUser();             // a step of trophies pays nothing: the road is climbed with them
    if (step.content_type != VXContentType::ITEM) {
        SetAndShow(Earn(MakeReward(step.content_type, step.amount), step.content_type == VXContentType::TICKET ? "ticket" : "trophy_road"));
        return;
    }
    AnalyticsManager::Instance()->LogEvent("trophy_road_item_claimed_" + QString::number(step.item_id));
    AddItem(step.item_type, step.item_id);
    // Only a player who has no upload yet gets one; a picture that is pending or already judged
    // keeps its state.
    if (step.item_type == ItemType::PROFILE_UPLOAD && user.customization.profile_upload_state == ProfileUploadState::NOT_AVAILABLE)
        user.customization.profile_upload_state = ProfileUploadState::AVAILABLE;
    TellMyUser();
    AppEvents::ANIMATE_PROFILE_WITH_ANIM_EVENT.Send(step);
}

// ---- Rewards that their screen plays when it is ready

void AppPlayer::OnChestClaimed(const ClaimDailyChestResponse& reply)
{
    const bool isRewarded = reply.reward.content_type != VXContentType::NONE;
    DailyChestActivity& chest = GetMyUser().daily_chest;
    // The state in the reply wins. Without it a rewarded claim is counted here, and one without a
    // reward leaves the chest as it is.
    if (reply.daily_chest)
        chest = *reply.daily_chest;
    else if (isRewarded)
        ++chest.claims;
    // A reward of type NONE has no balance, so the gain is empty and the record keeps its amounts.
    const DeltaCurrencyData gain = Earn(reply.reward, "daily_chest");
    const auto unseen = SetUnseen(gain);
    // The lambda holds `unseen`, which keeps the gain out of the shown balances for the 2.5
    // seconds until the header animation starts. Without a reward the object ends with this
    // function.
    if (isRewarded)
        Tween::Delay(App::Instance(), CHEST_OPENS_IN, [gain, unseen] { AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT.Send(gain); });
}

// The free spin is always taken first; all others are paid with a video.
void AppPlayer::OnWheelRewardClaimed(const SpinWheelResponse& reply)
{
    User& user = GetMyUser();
    // Reads and clears the flag in one step: the first spin finds true and sets the time, later
    // ones find false and raise the count of paid spins.
    if (std::exchange(user.dailyBonusData.can_claim, false))
        user.dailyBonusData.claimed_at = App::Instance()->GetServerTime();
    else
        ++user.spin_rewarded_count;
    Earn(reply.reward, "wheel");
    TellMyUser();
    App::Instance()->ReadProfileAgain();        // a new day may have begun between the video and its spin
}

void AppPlayer::OnQodRewardClaimed(const QuestionOfTheDayClaimRewardResponse& reply)
{
    Earn(reply.GetReward(), "qod_reward");
    TellMyUser();
}

void AppPlayer::OnLevelUp(const LevelUpResponse& reply)
{
    GetMyUser().level = reply.new_level;
    Earn(reply.reward, "level_up_popup");
    TellMyUser();
}

void AppPlayer::OnMultiplierClaimed(const ClaimMultipliedRewardResponse& reply)
{
    ChangeMyUser([&reply](User& user) { user.coinCount += reply.amount; });
}

// ---- The last league season. Its reward comes with the profile.

DeltaCurrencyData AppPlayer::GetGain(const LeagueReward& reward)
{
    // A reward in another currency gives an empty gain. SetMyUser() uses the result to hide the
    // reward until it has been shown.
    DeltaCurrencyData gain;
    if (reward.type == CurrencyType::GEM)
        gain.deltaGem = reward.amount;
    else if (reward.type == CurrencyType::COIN)
        gain.deltaCoin = reward.amount;
    return gain;
}

void AppPlayer::OnLeagueRewardShown(const LeagueReward& shown)
{
    auto& reward = GetMyUser().last_league_reward;
    if (!reward || !ObjectExtension::VXEquals(*reward, shown))      // the result of the next season has come meanwhile
        return;
    // Both the field and the stored copy must be gone before TellMyUser(), because
    // KeepLeagueReward() would otherwise bring the result back. SetMyUser() then finds no reward
    // and drops mUnseenLeagueReward. No balance is changed here.
    reward.reset();
    PreferenceHelper::DeleteKey(PreferenceKey::LEAGUE_REWARD);
    AnalyticsManager::Instance()->VirtualCurrencyChanged(true, shown.amount, shown.type, "league_Promotion_Popup");
    TellMyUser();
    BaseUtilityController::SendWebSocketData(WebSocketDataType::GET_LEADERBOARD_DATA_REQUEST);     // reads the player's table of the new season
}
