// What players are given for a video, a share or a rating.
#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"

namespace server {
namespace {
void ClaimWatchEarn(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    const Json params = server.catalogues->Params();
    Json& state = me.profile["watch_earn"];
    if (state["available"] == false)
        throw Refusal{"not_available"};
    Add(state, "used_count", 1);
    state["available"] = Number(state, "used_count") < Number(params, "watch_earn_period_benefit_count");
    if (state["available"] == false)
        state["available_at"] = server.Now() + params.value("watch_earn_period", 0.0);
    Add(me.profile, "coin", Number(params, "watch_earn_reward"));
    server.Send(me.uid, "watch_earn_claimed", state);
}

// Gives `reward` of `currency` unless `counter` has reached `limit`.
int Claim(Account& me, const char* counter, int limit, const char* currency, int reward)
{
    if (Number(me.profile, counter) >= limit)
        throw Refusal{"limit_reached"};
    Add(me.profile, counter, 1);
    Add(me.profile, currency, reward);
    return reward;
}

void ClaimShareReward(GameServer& server, Account& me, const Json&)
{
    const Json params = server.catalogues->Params();
    server.Send(me.uid, "share_reward_claimed", {{"amount", Claim(me, "share_reward_claim_cnt", Number(params, "max_share_reward_count"),
                                                                  "coin", Number(params, "share_reward_amount"))}});
}

void ClaimVideoEnergyReward(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    const Json params = server.catalogues->Params();
    const int missing = std::max(0, Number(params, "energy_capacity") - Number(me.profile, "energy"));
    const int reward = std::min(Number(params, "video_energy_reward"), missing);
    server.Send(me.uid, "video_energy_reward_claimed",
                {{"amount", Claim(me, "video_energy_reward_count", Number(params, "video_energy_reward_limit"), "energy", reward)}});
}

// The coins of the last match once more, or as often as the parameters say.
void ClaimMultiplierReward(GameServer& server, Account& me, const Json&)
{
    const int coins = Number(me.profile, "multipliable") * (server.catalogues->Param("reward_multiplier_value") - 1);
    if (coins <= 0)
        throw Refusal{"nothing_to_multiply"};
    me.profile["multipliable"] = 0;
    Add(me.profile, "multiplied_count", 1);
    Add(me.profile, "coin", coins);
    server.Send(me.uid, "claim_multiplier_rewarded", {{"amount", coins}});
}

void ClaimRateReward(GameServer& server, Account& me, const Json&)
{
    if (Number(me.profile, "rated") > 0)
        throw Refusal{"rate_rewarded_already"};
    server.Send(me.uid, "rate_rewarded", {{"amount", Claim(me, "rated", 1, "coin", server.catalogues->Param("rate_reward_amount"))}});
}
}

const Messages messages{
    {"claim_watch_earn", ClaimWatchEarn},
    {"claim_share_reward", ClaimShareReward},
    {"claim_video_energy_reward", ClaimVideoEnergyReward},
    {"claim_multiplier_reward", ClaimMultiplierReward},
    {"claim_rate_reward", ClaimRateReward},
};
}
