// The ladder of rewards that a player climbs with his best trophy count.
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"
#include "Rewards.h"

namespace server {
namespace {
void ClaimTrophyRoadReward(GameServer& server, Account& me, const Json& data)
{
    const int next = Number(me.profile, "trophy_road_id") + 1;
    const Json road = server.catalogues->Get("trophy_road", "US")["trophy_road"];
    const auto step = std::find_if(road.begin(), road.end(), [next](const Json& one) { return Number(one, "id") == next; });
    if (Number(data, "id") != next || step == road.end() || Number(me.profile, "best_trophy") < Number(*step, "trophy"))
        throw Refusal{"not_claimable"};
    if (Text(*step, "content_type") != "trophy") // a step of trophies pays nothing: the road is climbed with them
        Give(server, me, *step);
    me.profile["trophy_road_id"] = next;
    server.Send(me.uid, "trophy_road_claimed", {{"trophy_road_id", next}, {"road_item", *step}});
}
}

const Messages messages{{"claim_trophy_road_reward", ClaimTrophyRoadReward}};
}
