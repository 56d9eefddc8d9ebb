#pragma once
#include "Accounts.h"

namespace server {
// The score of a match, or of a question in a duel, brings the chests of the day nearer.
void AddToChest(GameServer& server, Account& account, int score);

// A line of what the shop sells or somebody has won: {content_type, amount}, or an item with its {item_type, item_id}.
bool IsReward(const Json& line);
bool IsOwned(const Json& profile, const Json& line);
void AddItem(Json& profile, const Json& line);
// Something won. It fills the energy only up to its limit.
void Give(GameServer& server, Account& account, const Json& line);
}
