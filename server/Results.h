#pragma once
#include "Match.h"

namespace server {
// A match costs energy from the second one on.
bool CanPay(GameServer& server, Account& account);
void ChargeMatch(GameServer& server, Account& account);

// Ranks the players, books what they won or lost, and returns it as "game_over" tells it.
Json Results(GameServer& server, const std::vector<Seat>& seats, int category, int vault);
}
