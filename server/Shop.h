#pragma once
#include "Json.h"

class GameServer;

namespace server {
bool IsProduct(const Json& record); // with a price, and with things that there are
// The offers that run for a player now, as his profile tells them.
Json Campaigns(GameServer& server, const Json& profile);
}
