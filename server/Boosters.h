#pragma once
#include "Json.h"

class GameServer;

namespace server {
// Boosters with rules of their own, by their ids in the catalogue.
enum { MUD = 2, DOUBLE_POINT = 3, REMOVE_OPTION = 7, WIN_WIN = 8, REMOVE_OBSTACLES = 9, SEE_ANSWERS = 10, JOKER = 12 };

// The booster's entry in the catalogue. Refuses an unknown id.
Json Booster(GameServer& server, int id);
// Whether the player can't use the booster yet: he still has to win it on the trophy road.
bool IsLocked(GameServer& server, const Json& profile, int booster);

// Takes the cost, {currency, amount}, from the profile's balances. Gems make up for missing coins. Returns false if the player can't pay.
bool Take(GameServer& server, Json& profile, const Json& cost);
Json JokerCost(GameServer& server);
}
