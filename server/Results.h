#pragma once
#include "Json.h"
#include <vector>

class GameServer;

namespace server {
struct Account;

// A match costs energy from the second one on.
bool CanPay(GameServer& server, Account& account);
void ChargeMatch(GameServer& server, Account& account, bool costsEnergy);
// What `spent` has counted since then, in a match that never came to its end.
void GiveBack(Json& profile);

// From the energy as it is now; a full one begins to fill again.
void TakeEnergy(GameServer& server, Account& account, int amount);

// They count for his league, too.
void GainTrophies(Json& profile, int trophies);
void AddExperience(GameServer& server, Account& account, int amount);
// What others see of his favourite categories.
void CountAnswer(Json& profile, int category, bool isRight);

struct Score
{
    std::string uid;
    int score;
};
// Ranks the players, books what they won or lost, and returns it as "game_over" tells it, the best first. Whoever wins a share of
// the vault is also paid for his points, by how many there were to make in so many questions.
Json Results(GameServer& server, std::vector<Score> scores, int category, int vault, int questions);
// Among friends the last one owes everybody else one of what they play for, and nothing is booked.
Json FriendlyResults(std::vector<Score> scores);
}
