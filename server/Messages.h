#pragma once
#include "Json.h"
#include "Registry.h"

class GameServer;

// How to add to the server. An area of the game (friends, lobbies, the shop …) is one file, or a few with one name, which nothing
// else has to name. This is all of server/Tickets.cpp:
//
//     // Tickets for coins.
//     #include "Accounts.h"
//     #include "GameServer.h"
//     #include "Messages.h"
//
//     namespace server {
//     namespace {
//     void BuyTicket(GameServer& server, Account& me, const Json&)
//     {
//         if (Number(me.profile, "coin") < 300)
//             throw Refusal{"insufficient_gold"};                          // the client gets it as the error to its request
//         Add(me.profile, "coin", -300);                                   // stored when the function returns
//         Add(me.profile, "ticket", 1);
//         server.Send(me.uid, "ticket_bought", {{"ticket", me.profile["ticket"]}});
//     }
//
//     const Messages messages{{"buy_ticket", BuyTicket}};
//     }
//     }
//
// The client's side of it: src/protocol/WebSocketDataType.h.
//
// - What has to last and belongs to no single player: a `Table` (Store.h), in a class that `server.Get<Class>()` makes once.
// - What is to happen at a certain time, even if the server is off then: `Deadlines`, and `server.clock->Plan(…)` (Clock.h).
// - What another area does (somebody has registered, come, gone): `Events`.
// - Bots are accounts like any other and hear what is sent to them: `BotAnswers` say what they do then (Town.h).
namespace server {
struct Account;

struct Refusal
{
    std::string error;
    Json data = nullptr;
};

// Something that happens by itself. If it can't, only the log hears of it, and time goes on.
void LetHappen(const std::string& name, const std::function<void()>& happen);

// What the web socket brings from a player who has signed in.
struct Messages : Registry<Messages, void(GameServer& server, Account& me, const Json& data)>
{
    using Registry::Registry;
};

// What falls due; `about` is what was planned with it.
struct Deadlines : Registry<Deadlines, void(GameServer& server, const Json& about)>
{
    using Registry::Registry;
};

// "registered" and "deleted" (an account), "online" and "offline", "status" (a match begins or ends for him). Several areas may
// listen to the same.
struct Events : Registry<Events, void(GameServer& server, Account& who)>
{
    using Registry::Registry;
};

// By the name of the message that the bot hears. Whatever it does, it does later: the message is still being told.
struct BotAnswers : Registry<BotAnswers, void(GameServer& server, Account& bot, const Json& data)>
{
    using Registry::Registry;
};

// What HTTP asks for, by path. `form` holds the fields of the query or of the body, all as text.
struct HttpCalls : Registry<HttpCalls, Json(GameServer& server, const Json& form)>
{
    using Registry::Registry;
};
}
