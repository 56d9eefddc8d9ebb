#pragma once
#include "GameServer.h"
#include "Store.h"

namespace server {
// Finished real-time matches in which people played.
class History
{
public:
    explicit History(GameServer& server) : mServer(server), mMatches(*server.store, "matches", {"players"}) {}

    // `match` and `results` as the messages carry them.
    void Keep(const Json& match, const Json& results);
    Json Of(const std::string& uid) const; // the newest first

private:
    GameServer& mServer;
    Table<Json> mMatches; // by time
};
}
