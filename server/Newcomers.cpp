// A player who has just come finds friends and messages already, and hears of others soon: nobody has to wait for a second
// person to see what the game can do.
#include "Catalogues.h"
#include "Chats.h"
#include "Friends.h"
#include "Messages.h"
#include "Town.h"

namespace server {
namespace {
constexpr int DAY = 86400;

// Many pages of it; the last line is still unread.
void TalkForDays(GameServer& server, const Account& who, const Account& bot)
{
    const Json& lines = SmallTalk(server, who, "talk");
    for (int i = 99; i >= 0; --i)
        server.Get<Chats>().Add(i % 2 ? who : bot, i % 2 ? bot.uid : who.uid, {{"type", "text"}, {"body", lines[(99 - i) % lines.size()]}},
                                server.Now() - 600 - i * 0.1 * DAY);
}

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
            server.Get<Town>().LetAsk(*bots[i], 600, "send_chat_msg", {{"to_id", who.uid}, {"type", "text"}, {"body", SmallTalk(server, who, "hello")[0]}});
    }
    if (bots.empty())
        return;
    TalkForDays(server, who, *bots[0]);
    server.Get<Town>().LetAsk(*bots[0], 900, "vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", who.uid}});
}
}

const Events events{{"registered", Welcome}};
}
