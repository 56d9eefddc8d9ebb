#pragma once
#include "Accounts.h"

namespace server {
// Adds the score of a match, or of a question in a duel, to the points that open the day's chests.
void AddToChest(GameServer& server, Account& account, int score);

// A line is one thing that the shop sells or a player wins: {content_type, amount}, or {content_type: "item", item_type, item_id}.
bool IsReward(const Json& line);
bool IsOwned(const Json& profile, const Json& line);
void AddItem(Json& profile, const Json& line);
// Gives a player something that he has won. Energy grows only up to its limit.
void Give(GameServer& server, Account& account, const Json& line);
}
