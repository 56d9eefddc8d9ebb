// What players see of each other.
#include "Accounts.h"
#include "GameServer.h"
#include "Messages.h"

namespace server {
namespace {
// "uid" decides if it is given; "share_id" is only looked up without it.
void PlayerProfile(GameServer& server, Account& me, const Json& data)
{
    const Account* player = Text(data, "uid").empty() ? server.accounts->FindByShareId(Text(data, "share_id")) : server.accounts->Find(Text(data, "uid"));
    if (!player)
        throw Refusal{"user_not_found"};
    if (player == &me)
        return server.Ask(me, "my_profile", nullptr);
    // A copy, so that erasing the private fields below leaves the account itself untouched. The
    // player's own profile doesn't come here: it is sent by "my_profile".
    Json profile = player->profile;
    for (const char* secret : {"social_logins", "blockeds", "campaigns", "one_time_products", "inventory", "match_id", "lobby_id", "last_league_reward", "spin_token"})
        profile.erase(secret);
    server.Send(me.uid, "profile", profile);
}
}

const Messages messages{{"player_profile", PlayerProfile}};
}
