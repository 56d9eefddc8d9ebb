#pragma once
#include "Json.h"
#include <functional>
#include <vector>

class GameServer;

namespace server {
struct Account;

// A message's function throws it, and the client gets it as the error reply to that message.
struct Refusal
{
    std::string error;
    Json data = nullptr;
};

// What the web socket brings from a player who has signed in. Each area of the server lists its own.
struct Message
{
    const char* name;
    void (*handle)(GameServer& server, Account& me, const Json& data);
};
using Messages = std::vector<Message>;
extern const Messages ACCOUNT_MESSAGES, REWARD_MESSAGES, MATCH_MESSAGES, LOBBY_MESSAGES, SOCIAL_MESSAGES;

// What HTTP asks for. `form` holds the fields of the query or of the body, all as text.
struct HttpCall
{
    std::string path;
    std::function<Json(GameServer& server, const Json& form)> answer;
};
using HttpCalls = std::vector<HttpCall>;
extern const HttpCalls BALANCER_CALLS, CATALOGUE_CALLS, ACCOUNT_CALLS, LEVER_CALLS;
}
