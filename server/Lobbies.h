#pragma once
#include "Json.h"
#include <map>

class GameServer;

namespace server {
struct Account;

// Private lobbies, by id. They end with the server.
class Lobbies
{
public:
    explicit Lobbies(GameServer&) {}

    // The lobby in which the player waits; empty when there is none.
    std::string Of(const std::string& uid) const;
    Json Create(GameServer& server, const Account& owner);
    // By id or by access key.
    Json Join(GameServer& server, const Account& player, const std::string& key);
    void Leave(GameServer& server, const Account& player);

private:
    std::map<std::string, Json> mLobbies; // as "lobby_data" carries them
};
}
