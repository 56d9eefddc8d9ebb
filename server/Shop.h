#pragma once
#include "Json.h"

class GameServer;

namespace server {
// The offers that run for a player now, as his profile tells them.
Json Campaigns(GameServer& server, const Json& profile);
}
