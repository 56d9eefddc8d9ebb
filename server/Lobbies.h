#pragma once
#include "GameServer.h"
#include "Json.h"

namespace server {
struct Account;

// Private lobbies. A lobby ends when the last player who is no bot leaves it, and with the server.
class Lobbies
{
public:
    explicit Lobbies(GameServer& server) : mServer(server) {}

    // The player's lobby, as "lobby_data" carries it but without its status. Null: he is in none.
    Json* Of(const std::string& uid);
    const Json& Create(const Account& owner);
    // `key` is the lobby's id or its access key.
    const Json& Join(const Account& player, const std::string& key);
    void Leave(const Account& player);
    void ReplaceOwner(const std::string& absent);       // by a player who is online: only the owner can start a match
    void Tell(const Json& lobby, const std::string& name, const Json& data);

private:
    void SetOwner(Json& lobby, const std::string& uid);

    GameServer& mServer;
    std::map<std::string, Json> mLobbies;
};
}
