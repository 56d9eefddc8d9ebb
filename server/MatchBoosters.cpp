// Boosters within a match: who may use what on whom, and what it costs.
#include "Accounts.h"
#include "Boosters.h"
#include "GameServer.h"
#include "Match.h"
#include "Messages.h"

namespace server {
// Takes the price of a booster from a person, or throws a Refusal. UseBooster calls it before it
// changes any seat, so a booster that is not paid for has no effect.
void Match::Pay(Seat& seat, const Json& booster, const Json& used)
{
    Json& profile = mServer.accounts->Find(seat.Uid())->profile;
    const std::string type = Text(booster, "type");
    const int id = Number(booster, "id");
    Json cost = booster.at("cost");
    bool isFree = false;
    if (id == JOKER) {
        // A list with one price, so the step below is 0 for a joker.
        cost = Json::array({JokerCost(mServer)});
        // Free only if the profile says false outright: a missing entry is null, which does not
        // equal false.
        isFree = profile["free_usage"]["joker_used"] == false;
        profile["free_usage"]["joker_used"] = true;
    }
    // An instant booster gets dearer each time that it is used itself, any other booster each time that one of its type is used.
    const bool isInstant = type == "booster_instant";
    const int bought = isInstant ? Number(seat.player["used_items_count"], std::to_string(id).c_str())
                                 : Number(seat.player["used_boosters_by_type"], type.c_str());
    // The last price holds for all further uses: with three prices, the sixth use (bought is 5)
    // still costs the one at index 2.
    const int step = std::min(bought, int(cost.size()) - 1);
    const bool isFirstMatch = !isInstant && IsFirstMatchOf(seat);
    const bool isBeginner = profile["best_trophy"] < Number(mParams, "first_booster_free_trophy_threshold");
    // In the first match all boosters but the instant ones are free. Beginners get only the first
    // step free, instant boosters included.
    if (id != JOKER)
        isFree = isFirstMatch || (isBeginner && step == 0);
    if (isFree)
        return;
    // What was really taken is noted as spent, so that Matches::Open can find it: 500 coins before
    // and 450 after add 50.
    const int coins = profile["coin"], gems = profile["gem"];
    if (Take(mServer, profile, cost.at(step))) {
        Add(profile["spent"], "coin", coins - Number(profile, "coin"));
        Add(profile["spent"], "gem", gems - Number(profile, "gem"));
        return;
    }
    Json refused = used;
    refused.update({{"coin", profile["coin"]}, {"gem", profile["gem"]}});
    throw Refusal{cost.at(step)["currency"] == "coin" ? "insufficient_gold" : "insufficient_gem", refused};
}

// The profile's count must include the present match already, hence 1. Whether the player has left
// is tested before the lookup, because his account may be gone by then.
bool Match::IsFirstMatchOf(const Seat& seat) const
{
    return mFriendlyBet.empty() && !seat.hasLeft && mServer.accounts->Find(seat.Uid())->profile["total_match"] == 1;
}

void Match::UseBooster(const std::string& uid, const Json& data)
{
    Seat& seat = *Find(uid);
    const int id = Number(data, "b_id");
    const Json booster = Booster(mServer, id);
    const std::string type = Text(booster, "type");
    const bool isInstant = type == "booster_instant", isObstacle = type == "obstacle";
    // Instant boosters belong to an open question that the user has not answered yet, all others
    // to the phase between questions.
    if (mPhase != (isInstant ? Phase::Question : Phase::Booster) || (isInstant && seat.HasAnswered()))
        throw Refusal{"not_now"};
    if (!seat.isBot && !isInstant && IsLocked(mServer, mServer.accounts->Find(uid)->profile, id))
        throw Refusal{"locked"};

    // An obstacle needs another player as its target; any other booster lands on the user's own
    // seat.
    Seat* target = isObstacle ? Find(Text(data, "to")) : &seat;
    Seat* partner = id == WIN_WIN ? Find(Text(data, "joker")) : nullptr;
    if (!target || (isObstacle && target == &seat) || (id == WIN_WIN && (!partner || partner == &seat)))
        throw Refusal{"unknown_player"};
    // A reference into the target's seat: the effect added further down is what Summary reads
    // later.
    Json& effects = target->player[isObstacle ? "effected_obstacles" : "effected_boosters"];
    const char* limit = isObstacle ? "effected_obstacle_limit_in_turn" : "effected_booster_limit_in_turn";
    // Two limits hold at once: how many effects the target carries, and how many boosters the user
    // has chosen in this turn.
    if (!isInstant && (int(effects.size()) >= Number(mParams, limit)
                       || int(seat.player["selected_boosters"].size()) >= Number(mParams, "use_booster_limit_in_turn")))
        throw Refusal{"limit_reached"};
    const bool isUsed = std::any_of(effects.begin(), effects.end(), [&](const Json& effect) { return effect["b_id"] == id; });
    if (isInstant && (isUsed || (id == JOKER && Number(seat.player["used_items_count"], "12") > 0))) // one joker in a match
        throw Refusal{"limit_reached"};

    Json used{{"uid", uid}, {"to", target->Uid()}, {"b_id", id}, {"removed_option", -1}};
    // Chosen once, so that the message and the stored effect name the same option.
    if (id == REMOVE_OPTION)
        used["removed_option"] = mQuestions[mFinished].AnyWrong();
    if (!seat.isBot)
        Pay(seat, booster, used);

    // Counted only after Pay, which takes the price from the number of earlier uses.
    Add(seat.player["used_items_count"], std::to_string(id).c_str(), 1);
    Add(seat.player["used_boosters_by_type"], type.c_str(), 1);
    if (!isInstant)
        seat.player["selected_boosters"].push_back(id);
    if (id == REMOVE_OBSTACLES)
        seat.player["effected_obstacles"] = Json::array();
    effects.push_back({{"uid", uid}, {"b_id", id}, {"remove_option", used["removed_option"]}});
    if (partner)
        effects.back()["joker"] = partner->Uid();

    // Only the user's own message carries his balance, read after the payment.
    Tell("booster_used", [&](const Seat& hearer) {
        Json message = used;
        if (hearer.Uid() == uid)
            for (const char* balance : {"coin", "gem"})
                message[balance] = mServer.accounts->Find(uid)->profile[balance];
        return message;
    });
}
}
