#pragma once
#include "Json.h"
#include "Registry.h"

class GameServer;

// How to add to the server. An area of the game (friends, lobbies, the shop …) is one file, or a few. It registers its functions by
// constants like `messages` below, so no other file has to name it. A whole server/Tickets.cpp would be:
//
//     // Sells tickets for coins.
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
//         Add(me.profile, "coin", -300);                                   // changes are stored when the function returns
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
// - What is to happen at a certain time, even if the server is off then: `Deadlines`, and `server.clock->PlanAt(…)` (Clock.h).
// - To hear from another area that a player has registered, come online or gone: `Events`.
// - Bots have accounts, too, and are sent the same messages as players: `BotAnswers` say what a bot does then (Town.h).
namespace server {
struct Account;

struct Refusal
{
    std::string error;
    Json data = nullptr;
};

// Calls `happen` for something that no request has asked for, such as the end of a season. An exception only goes to the log.
void LetHappen(const std::string& name, const std::function<void()>& happen);

// Functions that handle a message, by its name. `me` is the signed-in player who has sent it.
struct Messages : Registry<Messages, void(GameServer& server, Account& me, const Json& data)>
{
    using Registry::Registry;
};

// Functions that `Clock` calls at a planned time, by the name of the deadline. `about` is the value that was planned with it.
struct Deadlines : Registry<Deadlines, void(GameServer& server, const Json& about)>
{
    using Registry::Registry;
};

// Functions that are called when something happens to `who`, by the name of the event: "registered" and "deleted" (his account),
// "online" and "offline", "status" (a match has begun or ended for him). Several areas may listen to the same event.
struct Events : Registry<Events, void(GameServer& server, Account& who)>
{
    using Registry::Registry;
};

// What a bot does when it is sent a message, by the message's name. It must act later (`Town::LetAsk`), since the message may not have
// been sent to the other players yet.
struct BotAnswers : Registry<BotAnswers, void(GameServer& server, Account& bot, const Json& data)>
{
    using Registry::Registry;
};

// Functions that answer an HTTP request, by its path. `form` holds the fields of the query and the body: text, unless the body is JSON.
struct HttpCalls : Registry<HttpCalls, Json(GameServer& server, const Json& form)>
{
    using Registry::Registry;
};
}
