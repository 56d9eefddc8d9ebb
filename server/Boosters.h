#pragma once
#include "Json.h"

class GameServer;

namespace server {
// Boosters with rules of their own, by their ids in the catalogue.
enum { MUD = 2, DOUBLE_POINT = 3, REMOVE_OPTION = 7, WIN_WIN = 8, REMOVE_OBSTACLES = 9, SEE_ANSWERS = 10, JOKER = 12 };

// The entry of the catalogue; refuses what is in none.
Json Booster(GameServer& server, int id);
// Some boosters open on the trophy road.
bool IsLocked(GameServer& server, const Json& profile, int booster);

// Takes {currency, amount} from what a player has; a coin price that the coins don't cover is made up in gems. False when he cannot pay.
bool Take(GameServer& server, Json& profile, const Json& cost);
Json JokerCost(GameServer& server);
}
