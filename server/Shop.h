#pragma once
#include "Json.h"

class GameServer;

namespace server {
bool IsProduct(const Json& record); // whether it has an id, a price, and only content that exists
// The offers that run for a player now, as "profile" carries them.
Json Campaigns(GameServer& server, const Json& profile);
}
