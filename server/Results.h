#pragma once
#include "Json.h"
#include <vector>

class GameServer;

namespace server {
struct Account;

// A player's first match is free, all others cost energy.
bool CanPay(GameServer& server, Account& account);
void ChargeMatch(GameServer& server, Account& account, bool costsEnergy);
// Gives back what "spent" in the profile has counted since `ChargeMatch`. For a match that never came to its end.
void GiveBack(Json& profile);

// If the energy was full, it begins to grow again from now.
void TakeEnergy(GameServer& server, Account& account, int amount);

// The trophies also count in this season of the player's league.
void GainTrophies(Json& profile, int trophies);
void AddExperience(GameServer& server, Account& account, int amount);
// Counts an answer for the favourite categories, which the player's profile shows.
void CountAnswer(Json& profile, int category, bool isRight);

struct Score
{
    std::string uid;
    int score;
};
// Ranks the players, adds to their accounts what they have won or lost, and returns it as "game_over" carries it, the best player first.
// Whoever wins a share of `vault` also gets extra coins: the more of the possible points he has made, the more coins.
Json Results(GameServer& server, std::vector<Score> scores, int category, int vault, int questions);
// In a friendly match the last player owes each of the others one of what they play for, such as an ice cream. No balance changes.
Json FriendlyResults(std::vector<Score> scores);
}
