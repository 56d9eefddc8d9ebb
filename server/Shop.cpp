// What players buy.
#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"

namespace server {
namespace {
void BuyEnergy(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    Json& profile = me.profile;
    const auto balances = [&]() -> Json { return {{"gem", profile["gem"]}, {"energy", profile["energy"]}, {"last_energy_at", profile["last_energy_at"]}}; };
    const int capacity = server.catalogues->Param("energy_capacity"), missing = capacity - Number(profile, "energy");
    if (missing <= 0)
        throw Refusal{"energy_already_full", balances()};
    // Sold in pairs.
    const int cost = (missing + missing % 2) / std::max(1, server.catalogues->Param("gem_energy_conversion_rate"));
    if (Number(profile, "gem") < cost)
        throw Refusal{"insufficient_gem", balances()};
    Add(profile, "gem", -cost);
    profile["energy"] = capacity;
    profile["last_energy_at"] = server.Now();
    server.Send(me.uid, "bought_energy", balances());
}
}

const Messages messages{{"buy_energy", BuyEnergy}};
}
