/*
 * Looks up boosters in the catalogues, tells whether the trophy road still locks one, and takes
 * payments. Only Take() changes anything, namely the coins and gems of the profile it is given.
 */
#include "Boosters.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"
#include <cmath>

namespace server {
Json Booster(GameServer& server, int id)
{
    const Json boosters = server.catalogues->Get("boosters", "US")["boosters"];
    const auto booster = std::find_if(boosters.begin(), boosters.end(), [id](const Json& booster) { return Number(booster, "id") == id; });
    if (booster == boosters.end())
        throw Refusal{"unknown_booster"};
    return *booster;
}

bool IsLocked(GameServer& server, const Json& profile, int booster)
{
    const Json road = server.catalogues->Get("trophy_road", "US")["trophy_road"];
    // A booster that no step of the road awards isn't locked.
    return std::any_of(road.begin(), road.end(), [&](const Json& step) {
        return Text(step, "item_type") == "booster" && Number(step, "item_id") == booster && profile["trophy_road_id"] < Number(step, "id");
    });
}

bool Take(GameServer& server, Json& profile, const Json& cost)
{
    const int amount = cost.at("amount"), coins = profile["coin"], gems = profile["gem"];
    const bool isCoin = cost.at("currency") == "coin";
    const int rate = server.catalogues->Param("gem_coin_conversion_rate");
    const bool isShort = isCoin && coins < amount;
    if (isShort && rate <= 0)
        return false;                                       // gems can't be changed into coins
    // Rounds up to whole gems. With 30 coins, a cost of 100 and a rate of 20, the missing 70 coins
    // take 4 gems, and 30 + 80 - 100 = 10 coins remain.
    const int inGems = !isCoin ? amount : isShort ? int(std::ceil((amount - coins) / double(rate))) : 0;
    if (inGems > gems)
        return false;
    // The balances change only after the last refusal, so a failed payment leaves the profile as
    // it was.
    profile["gem"] = gems - inGems;
    if (isCoin)
        profile["coin"] = coins + inGems * rate - amount; // what remains of the last changed gem stays as coins
    return true;
}

Json JokerCost(GameServer& server)
{
    const Json& params = server.catalogues->Params();
    return {{"currency", Text(params, "1v1_joker_currency")}, {"amount", Number(params, "1v1_joker_cost")}};
}
}
