// What every day brings: the wheel, and the chests that the day's score opens.
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"
#include "Random.h"
#include "Rewards.h"
#include <random>

namespace server {
namespace {
// Returns the index of the slice that wins. A "rare" slice wins less often than a "common" one.
int Spin(const Json& slices)
{
    const std::map<std::string, int> chances{{"common", 12}, {"rare", 5}, {"very_rare", 1}};
    std::vector<int> weights;
    for (const Json& slice : slices)
        weights.push_back(chances.at(Text(slice, "rarity")));
    return std::discrete_distribution<int>(weights.begin(), weights.end())(*QRandomGenerator::global());
}

// Sends the token for a spin after a video. A player who hasn't used his last token gets the same one again.
void GetSpinToken(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    std::string token = Text(me.profile, "spin_token");
    if (token.empty() && Number(me.profile, "spin_rewarded_count") < server.catalogues->Param("max_spin_rewarded_count"))
        me.profile["spin_token"] = token = Accounts::NewToken();
    server.Send(me.uid, "token_created", {{"token", token}});
}

void SpinWheel(GameServer& server, Account& me, const Json& data)
{
    server.accounts->Refresh(me);
    Json &profile = me.profile, &free = profile["daily_bonus"];
    const std::string token = Text(data, "token");
    const bool isFree = token.empty();
    if (isFree ? !Flag(free, "can_claim") : token != Text(profile, "spin_token"))
        throw Refusal{"cannot_spin_yet"};
    const Json slices = server.catalogues->Params().at("wheel_params");
    const int index = Spin(slices);
    const Json& reward = slices.at(index);
    if (isFree) {
        free.update({{"can_claim", false}, {"claimed_at", server.Now()}});
    } else {
        profile.erase("spin_token");
        Add(profile, "spin_rewarded_count", 1);
    }
    Give(server, me, reward);
    server.Send(me.uid, "wheel_reward_claimed", {{"index", index}, {"reward", reward}});
}

void ClaimChest(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    Json& chest = me.profile["chest"];
    const Json& scores = server.catalogues->Params().at("daily_chest");
    const size_t next = Number(chest, "claims");
    if (next >= scores.size() || Number(chest, "total_score") < scores[next])
        throw Refusal{"not_claimable", {{"daily_chest", chest}}};
    const Json chests = server.catalogues->Data("chests");
    const Json reward = AnyOf(chests.at(std::min(next, chests.size() - 1)));
    Add(chest, "claims", 1);
    chest["rewards"].push_back(reward);
    Give(server, me, reward);
    server.Send(me.uid, "chest_claimed", {{"reward", reward}, {"daily_chest", chest}});
}
}

const Messages messages{{"get_spin_rewarded_token", GetSpinToken}, {"spin_wheel", SpinWheel}, {"claim_chest", ClaimChest}};
}
