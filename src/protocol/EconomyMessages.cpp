/*
 * Ties the members of the shop, reward and energy messages to their keys. The two messages that
 * announce a drawn reward also turn the index they carry into a position in the reward list of the
 * current parameters.
 */
#include "protocol/EconomyMessages.h"
#include "protocol/ClientState.h"
#include "protocol/Params.h"

// A plain name serves as both member and key, so renaming a member, is_possitive included, changes
// the message.
FIELDS(PurchaseRequest, product_id, platform, currency, amount)
FIELDS(PurchaseResponse, product_id, currency, cost, content, no_ads_duration)
FIELDS(LevelUpResponse, new_level, reward)
FIELDS(ClaimTrophyRoadRewardRequest, id)
FIELDS(ClaimTrophyRoadRewardResponse, trophy_road_id, road_item)
FIELDS(SpinWheelRequest, token)
FIELDS(SpinWheelResponse, index, reward)
FIELDS(GetSpinTokenResponse, token)
FIELDS(ClaimDailyChestResponse, reward, daily_chest)
FIELDS(VideoPromoResponse, amount, ends_at)
FIELDS(ClaimedVideoPromoResponse, Key("available", data.available), Key("available_at", data.available_at), Key("used_count", data.used_count))
FIELDS(GetVideoTicketRewardResponse, reward, rewardIndex)
FIELDS(ClaimVideoTicketRewardResponse, reward, video_ticket_reward_count, video_ticket_reward_avl_at)
FIELDS(ClaimShareRewardResponse, amount)
FIELDS(ClaimMultipliedRewardResponse, amount)
FIELDS(ClaimRateRewardResponse, amount)
FIELDS(ClaimVideoEnergyRewardResponse, amount)
FIELDS(RateQuestionRequest, qid, is_possitive)
FIELDS(BuyEnergyResponse, gem, energy, last_energy_at)
FIELDS(ConsumeEnergyResponse, energy, last_energy_at)

int SpinWheelResponse::GetIndex() const
{
    // The parameters are looked up at each call, so the result follows the wheel_params held at
    // that moment.
    return ChosenReward(ClientState::Current().GetParamsData().GetParams().wheel_params, index);
}

int GetVideoTicketRewardResponse::GetRewardIndex() const
{
    return ChosenReward(ClientState::Current().GetParamsData().GetParams().video_ticket_rewards, rewardIndex);
}
