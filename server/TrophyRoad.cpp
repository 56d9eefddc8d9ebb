// The ladder of rewards that a player climbs with his best trophy count.
#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"

namespace server {
namespace {
constexpr const char* ITEMS[] = {"none", "booster", "avatar", "emote_pack", "cover_image", "reaction", "profile_upload"}; // in the inventory's order

void GiveItem(Json& profile, const Json& step)
{
    const int type = int(std::find(std::begin(ITEMS), std::end(ITEMS), Text(step, "item_type")) - std::begin(ITEMS));
    profile["inventory"].push_back({{"item_type", type}, {"item_id", Number(step, "item_id")}});
    Json& upload = profile["customization"]["profile_upload_state"];
    if (Text(step, "item_type") == "profile_upload" && upload == "not_available")
        upload = "available";
}

void Give(GameServer& server, Account& me, const Json& step)
{
    const std::string type = Text(step, "content_type");
    const int amount = Number(step, "amount");
    if (type == "item") {
        GiveItem(me.profile, step);
    } else if (type == "energy") {
        server.accounts->Refresh(me);
        const int energy = Number(me.profile, "energy");
        me.profile["energy"] = std::max(energy, std::min(energy + amount, server.catalogues->Param("energy_capacity")));
    } else {
        Add(me.profile, type.c_str(), amount);
    }
}

void ClaimTrophyRoadReward(GameServer& server, Account& me, const Json& data)
{
    const int next = Number(me.profile, "trophy_road_id") + 1;
    const Json road = server.catalogues->Get("trophy_road", "US")["trophy_road"];
    const auto step = std::find_if(road.begin(), road.end(), [next](const Json& one) { return Number(one, "id") == next; });
    if (Number(data, "id") != next || step == road.end() || Number(me.profile, "best_trophy") < Number(*step, "trophy"))
        throw Refusal{"not_claimable"};
    Give(server, me, *step);
    me.profile["trophy_road_id"] = next;
    server.Send(me.uid, "trophy_road_claimed", {{"trophy_road_id", next}, {"road_item", *step}});
}
}

const Messages messages{{"claim_trophy_road_reward", ClaimTrophyRoadReward}};
}
