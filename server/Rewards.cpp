// What players are given for a video, a share or a rating.
#include "Rewards.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"
#include "Random.h"

namespace server {
namespace {
// The index is the "item_type" in the inventory.
constexpr const char* ITEMS[] = {"none", "booster", "avatar", "emote_pack", "cover_image", "reaction", "profile_upload"};

// An unknown or missing name gives the length of ITEMS, 7, and "none" gives 0: "emote_pack" gives
// 3. Callers that need a real type must accept only 1 to 6. The numbers are stored in inventories,
// so a new name belongs at the end of ITEMS.
int TypeOf(const Json& line)
{
    return int(std::find(std::begin(ITEMS), std::end(ITEMS), Text(line, "item_type")) - std::begin(ITEMS));
}
}

// Both ends of ITEMS are shut out, so "none" and a misspelt type are refused. The item's id isn't
// looked at. For the other kinds, an amount of 0 or less is no reward.
bool IsReward(const Json& line)
{
    const std::string type = Text(line, "content_type");
    if (type == "item")
        return TypeOf(line) > 0 && TypeOf(line) < int(std::size(ITEMS));
    return (type == "coin" || type == "gem" || type == "ticket" || type == "energy") && Number(line, "amount") > 0;
}

void AddToChest(GameServer& server, Account& account, int score)
{
    server.accounts->Refresh(account); // on a new day the chest begins again at 0
    Add(account.profile["chest"], "total_score", score);
}

bool IsOwned(const Json& profile, const Json& line)
{
    // Coins and the like can be had again and again, so they never count as owned.
    if (Text(line, "content_type") != "item")
        return false;
    // This right is a state in the profile and not a line of the inventory. Whatever state other
    // than "not_available" it has, the player owns it.
    if (Text(line, "item_type") == "profile_upload")
        return profile["customization"]["profile_upload_state"] != "not_available";
    const Json& inventory = profile["inventory"];
    return std::any_of(inventory.begin(), inventory.end(), [&](const Json& item) {
        return Number(item, "item_type") == TypeOf(line) && Number(item, "item_id") == Number(line, "item_id");
    });
}

void AddItem(Json& profile, const Json& line)
{
    // Keeps each item once in the inventory. It also keeps an upload right that is already in
    // another state from being set back to "available".
    if (IsOwned(profile, line))
        return;
    if (Text(line, "item_type") == "profile_upload")
        profile["customization"]["profile_upload_state"] = "available";
    else
        profile["inventory"].push_back({{"item_type", TypeOf(line)}, {"item_id", Number(line, "item_id")}});
}

void Give(GameServer& server, Account& account, const Json& line)
{
    const std::string type = Text(line, "content_type");
    int amount = Number(line, "amount");
    if (type == "item")
        return AddItem(account.profile, line);
    // The energy is brought up to date before the room for more is worked out. With a capacity of
    // 20, an energy of 18 and an amount of 5, 2 are added. A player who is above the capacity gets
    // 0 and loses nothing, thanks to the inner `max`.
    if (type == "energy") {
        server.accounts->Refresh(account);
        amount = std::min(amount, std::max(0, server.catalogues->Param("energy_capacity") - Number(account.profile, "energy")));
    }
    // For all that isn't an item, the content type is also the name of the profile's field.
    Add(account.profile, type.c_str(), amount);
}

namespace {
void ClaimWatchEarn(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    const Json params = server.catalogues->Params();
    Json& state = me.profile["watch_earn"];
    if (state["available"] == false)
        throw Refusal{"not_available"};
    Add(state, "used_count", 1);
    // Counts the claim that has just been added: with a limit of 3, the first two leave the reward
    // available and the third closes it. Only then is a time set at which it comes back.
    state["available"] = Number(state, "used_count") < Number(params, "watch_earn_period_benefit_count");
    if (state["available"] == false)
        state["available_at"] = server.Now() + params.value("watch_earn_period", 0.0);
    Add(me.profile, "coin", Number(params, "watch_earn_reward"));
    server.Send(me.uid, "watch_earn_claimed", state);
}

// Gives `reward` of `currency` unless `counter` has reached `limit`.
int Claim(Account& me, const char* counter, int limit, const char* currency, int reward)
{
    // The check stands before both changes, so a refusal leaves the profile as it was. A limit of
    // 3 allows exactly three claims, and a limit of 0 none.
    if (Number(me.profile, counter) >= limit)
        throw Refusal{"limit_reached"};
    Add(me.profile, counter, 1);
    Add(me.profile, currency, reward);
    return reward;
}

void ClaimShareReward(GameServer& server, Account& me, const Json&)
{
    const Json params = server.catalogues->Params();
    // `Claim` runs while the message is put together. If it refuses, its exception leaves the
    // function before anything is sent.
    server.Send(me.uid, "share_reward_claimed", {{"amount", Claim(me, "share_reward_claim_cnt", Number(params, "max_share_reward_count"),
                                                                  "coin", Number(params, "share_reward_amount"))}});
}

void ClaimVideoEnergyReward(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    const Json params = server.catalogues->Params();
    const int missing = Number(params, "energy_capacity") - Number(me.profile, "energy");
    // Full energy is refused before `Claim` is called, so it doesn't use up one of the player's
    // claims.
    if (missing <= 0)
        throw Refusal{"energy_already_full"};
    // Pays no more than fits: with 3 missing and a reward of 5, the player gets 3, and the answer
    // names 3.
    const int reward = std::min(Number(params, "video_energy_reward"), missing);
    server.Send(me.uid, "video_energy_reward_claimed",
                {{"amount", Claim(me, "video_energy_reward_count", Number(params, "video_energy_reward_limit"), "energy", reward)}});
}

// The card is drawn when the video ends, and stays the player's until he has taken it.
void GetVideoTicketReward(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    const Json& params = server.catalogues->Params();
    const Json& cards = params.at("video_ticket_rewards");
    // A card that waits is sent again as it is. Asking twice therefore can't draw a better one,
    // and a client that missed the answer sees the same card. The limit matters only for a new
    // draw, and the draw itself isn't counted: `ClaimVideoTicketReward` does that.
    if (!me.profile.contains("ticket_card")) {
        if (cards.empty() || Number(me.profile, "video_ticket_reward_count") >= Number(params, "video_ticket_reward_limit"))
            throw Refusal{"limit_reached"};
        const int index = Random(int(cards.size()));
        me.profile["ticket_card"] = {{"reward", cards[index]}, {"rewardIndex", index}};
    }
    server.Send(me.uid, "video_ticket_rewarded", me.profile["ticket_card"]);
}

void ClaimVideoTicketReward(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    Json& profile = me.profile;
    if (!profile.contains("ticket_card"))
        throw Refusal{"nothing_to_claim"};
    // This has to be a copy, since the next step erases the card that holds the reward, and both
    // `Give` and the answer still need it.
    const Json reward = profile["ticket_card"]["reward"];
    profile.erase("ticket_card");
    Give(server, me, reward);
    Add(profile, "video_ticket_reward_count", 1);
    // After the last claim of the day, the next one is possible when the next day begins: day
    // 20000 gives 20001 * 86400 = 1728086400. The factor is a double because the product outgrows
    // an int from day 24855 on.
    if (Number(profile, "video_ticket_reward_count") >= server.catalogues->Param("video_ticket_reward_limit"))
        profile["video_ticket_reward_avl_at"] = (Number(profile, "day") + 1) * 86400.0;
    server.Send(me.uid, "video_ticket_reward_claimed", {{"reward", reward}, {"video_ticket_reward_count", profile["video_ticket_reward_count"]},
                                                        {"video_ticket_reward_avl_at", profile["video_ticket_reward_avl_at"]}});
}

// Pays the coins of the last match again, as many times as the catalogue "params" says.
void ClaimMultiplierReward(GameServer& server, Account& me, const Json&)
{
    // The match itself has paid the coins once, so one is taken off the multiplier: 50 coins with
    // a multiplier of 3 give 100 more. A multiplier of 1 leaves 0, which is refused.
    const int coins = Number(me.profile, "multipliable") * (server.catalogues->Param("reward_multiplier_value") - 1);
    if (coins <= 0)
        throw Refusal{"nothing_to_multiply"};
    // Clearing the amount makes a repeated request end in the refusal above.
    me.profile["multipliable"] = 0;
    Add(me.profile, "multiplied_count", 1);
    Add(me.profile, "coin", coins);
    server.Send(me.uid, "claim_multiplier_rewarded", {{"amount", coins}});
}

void ClaimRateReward(GameServer& server, Account& me, const Json&)
{
    // `Claim` with its limit of 1 would refuse too, but with "limit_reached". This check comes
    // first to give the client the reason that belongs to ratings.
    if (Number(me.profile, "rated") > 0)
        throw Refusal{"rate_rewarded_already"};
    server.Send(me.uid, "rate_rewarded", {{"amount", Claim(me, "rated", 1, "coin", server.catalogues->Param("rate_reward_amount"))}});
}
}

// None of these handlers reads the request's data. What is paid follows from the catalogue and the
// profile alone.
const Messages messages{
    {"claim_watch_earn", ClaimWatchEarn},
    {"claim_share_reward", ClaimShareReward},
    {"claim_video_energy_reward", ClaimVideoEnergyReward},
    {"get_video_ticket_reward", GetVideoTicketReward},
    {"claim_video_ticket_reward", ClaimVideoTicketReward},
    {"claim_multiplier_reward", ClaimMultiplierReward},
    {"claim_rate_reward", ClaimRateReward},
};
}
