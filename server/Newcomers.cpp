// Makes some bots friends of a new player, and lets bots write to him, ask for his friendship and invite him to a duel. So he can see
// all of the game even if nobody else plays it.
#include "Catalogues.h"
#include "Chats.h"
#include "Friends.h"
#include "Messages.h"
#include "Town.h"

namespace server {
namespace {
void Welcome(GameServer& server, Account& who)
{
    if (who.IsBot())
        return;
    const std::vector<Account*> bots = server.Get<Town>().Opponents(100, 1000, Country(Text(who.profile, "country")));
    for (size_t i = 0; i < std::min<size_t>(7, bots.size()); ++i) {
        const Json to{{"uid", who.uid}};
        if (i < 4)
            server.Get<Friends>().Set(server, bots[i]->uid, who.uid, "accepted");
        else if (i < 6)
            server.Get<Town>().LetAsk(*bots[i], 300 * (i - 3), "send_friend_request", to);
        else
            server.Get<Town>().LetAsk(*bots[i], 600, "send_chat_msg", {{"to_id", who.uid}, {"type", "text"}, {"body", SmallTalk(server, who, "stranger")}});
    }
    if (bots.empty())
        return;
    if (const Json hello = SmallTalk(server, who, "friend"); hello.is_string())
        server.Get<Chats>().Add(*bots[0], who.uid, {{"type", "text"}, {"body", hello}}, server.Now());
    server.Get<Town>().LetAsk(*bots[0], 900, "vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", who.uid}});
}
}

const Events events{{"registered", Welcome}};
}
