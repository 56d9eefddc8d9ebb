#pragma once
#include "GameServer.h"
#include "Json.h"

namespace server {
struct Account;

// Private lobbies. They end with the server, and with the last person in them.
class Lobbies
{
public:
    explicit Lobbies(GameServer& server) : mServer(server) {}

    // As "lobby_data" carries it, but for its status; null for somebody who is in none.
    Json* Of(const std::string& uid);
    const Json& Create(const Account& owner);
    // By id or by access key.
    const Json& Join(const Account& player, const std::string& key);
    void Leave(const Account& player);
    void ReplaceOwner(const std::string& absent);       // by one who is there, so that the others can play on
    void Tell(const Json& lobby, const std::string& name, const Json& data);

private:
    void SetOwner(Json& lobby, const std::string& uid);

    GameServer& mServer;
    std::map<std::string, Json> mLobbies;
};
}
