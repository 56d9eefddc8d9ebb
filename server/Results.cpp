/*
 * Settles what a match costs and brings. `ChargeMatch` notes under "spent" what it has taken, and
 * `GiveBack` uses that note to undo it. `Results` ranks the scores and turns each place into
 * trophies, coins and experience, which the helpers book in the profile and in the player's record
 * for the category. `FriendlyResults` ranks in the same way but touches no account.
 */
#include "Results.h"
#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Rewards.h"

namespace server {
namespace {
// The trophies won or lost by this place (0 is the first). A player can't lose more than he has, which is `held`.
int Trophies(int place, int players, int held)
{
    // Four players get 12, 6, 0 and -6. The case of a single player avoids a division by zero.
    const int change = players > 1 ? 12 - 18 * place / (players - 1) : 12;
    // Whoever holds 4 trophies loses 4 instead of 6.
    return std::max(-held, change);
}

// The extra coins for a player's points. They grow in steps, which the client marks on its bar of points.
int PointBonus(GameServer& server, int score, int questions)
{
    constexpr int STEPS = 5, POINTS_OF_A_QUESTION = 100;
    // With 5 questions 500 points are possible, so 330 points reach step 3 and bring three fifths
    // of the highest bonus. `questions` must not be 0.
    const int reached = std::min(STEPS, score * STEPS / (POINTS_OF_A_QUESTION * questions));
    return server.catalogues->Param("max_point_bonus_coin") * reached / STEPS;
}

void AddTrophies(Json& record, int trophies)
{
    record["trophy"] = std::max(0, Number(record, "trophy") + trophies);
    record["best_trophy"] = std::max(Number(record, "trophy"), Number(record, "best_trophy"));
}

// A defeat ends the streak but leaves the best one.
void CountResult(Json& record, bool hasWon)
{
    const int streak = hasWon ? Number(record, "win_streak") + 1 : 0;
    record["win_streak"] = streak;
    record["best_win_streak"] = std::max(streak, Number(record, "best_win_streak"));
    record["total_won"] = Number(record, "total_won") + hasWon;
}

Json& CategoryRecord(Json& profile, int category, const char* list = "category_trophies")
{
    Json& records = profile[list];
    for (Json& record : records)
        if (record["category_id"] == category)
            return record;
    // Adding a record may move the others in memory, so a reference from an earlier call for the
    // same list must not be used afterwards. A missing list becomes an array here.
    records.push_back({{"category_id", category}});
    return records.back();
}
}

void GainTrophies(Json& profile, int trophies)
{
    AddTrophies(profile, trophies);
    // The season has its own lower limit: with 50 trophies in all but 3 in this season, a loss of
    // 6 leaves 44 and 0.
    profile["season_trophies"] = std::max(0, Number(profile, "season_trophies") + trophies);
}

void AddExperience(GameServer& server, Account& account, int amount)
{
    Json& level = account.profile["level"];
    Add(level, "xp", amount);
    Add(level, "xp_comp", amount);
    Add(level, "xp_next", -amount);
    // A loop, since a large amount can pass several levels. If level 1 lacks 30 and 50 are added,
    // 20 are left over: level 2 starts with "xp_comp" 20 and "xp_next" 150 - 20 = 130, and brings
    // 40 coins.
    while (level["xp_next"] <= 0) {
        const int rest = -Number(level, "xp_next");
        Add(level, "level", 1);
        level["xp_comp"] = rest;
        level["xp_next"] = 100 + 50 * (Number(level, "level") - 1) - rest;
        const int coins = 20 * Number(level, "level");
        Add(account.profile, "coin", coins);
        server.Send(account.uid, "level_up", {{"new_level", level}, {"reward", {{"content_type", "coin"}, {"amount", coins}}}});
    }
}

void CountAnswer(Json& profile, int category, bool isRight)
{
    Json& record = CategoryRecord(profile, category, "favorite_categories");
    record["correct"] = Number(record, "correct") + isRight;
    record["total"] = Number(record, "total") + 1;
}

bool CanPay(GameServer& server, Account& account)
{
    server.accounts->Refresh(account);
    return account.profile["total_match"] == 0 || account.profile["energy"] >= server.catalogues->Param("energy_match_cost");
}

// Doesn't check whether the player can pay; `CanPay` does that.
void ChargeMatch(GameServer& server, Account& account, bool costsEnergy)
{
    const int before = account.profile["energy"];
    if (costsEnergy && account.profile["total_match"] > 0)
        TakeEnergy(server, account, server.catalogues->Param("energy_match_cost"));
    // Notes the energy really taken, which is less than the price if the player had less. Taking
    // back the match from "total_match" also makes a first match free again.
    account.profile["spent"] = {{"energy", before - Number(account.profile, "energy")}, {"total_match", -1}}; // differences that `GiveBack` adds
    Add(account.profile, "total_match", 1);
}

void GiveBack(Json& profile)
{
    const Json spent = profile.value("spent", Json::object());
    for (const auto& [currency, amount] : spent.items())
        Add(profile, currency.c_str(), amount);
    // Without the note, a second call gives nothing back.
    profile.erase("spent");
}

void TakeEnergy(GameServer& server, Account& account, int amount)
{
    Json& profile = account.profile;
    // Has to be checked before the energy is taken. Below the capacity the time stays as it is.
    if (profile["energy"] >= server.catalogues->Param("energy_capacity"))
        profile["last_energy_at"] = server.Now();
    profile["energy"] = std::max(0, Number(profile, "energy") - amount);
}

// Players with equal scores keep the order in which they were passed, so the earlier one gets the
// better place.
void Rank(std::vector<Score>& scores)
{
    std::stable_sort(scores.begin(), scores.end(), [](const Score& a, const Score& b) { return a.score > b.score; });
}

Json Results(GameServer& server, std::vector<Score> scores, int category, int vault, int questions)
{
    Rank(scores);
    const Json shares = server.catalogues->Params().value("coin_win_rates", Json::array());
    Json results = Json::array();
    for (size_t place = 0; place < scores.size(); ++place) {
        const auto& [uid, score] = scores[place];
        Account* account = server.accounts->Find(uid);
        const int trophies = Trophies(int(place), int(scores.size()), account ? Number(account->profile, "trophy") : 0);
        // A vault of 200 with shares of 70 and 30 pays 140 and 60. Places beyond the list of
        // shares get nothing, and so no bonus for points either.
        int coins = place < shares.size() ? vault * shares[place].get<int>() / 100 : 0;
        if (coins > 0)
            coins += PointBonus(server, score, questions);
        results.push_back({{"uid", uid}, {"delta_trophy", trophies}, {"delta_coin", coins}, {"can_multiply_reward", false}});
        // A player whose account is gone still keeps his place and his line in the results, but
        // nothing is booked.
        if (!account)
            continue;
        if (!account->IsBot() && Number(account->profile, "multiplied_count") < server.catalogues->Param("reward_multiplier_daily_limit")) {
            account->profile["multipliable"] = coins; // until the next match
            results.back()["can_multiply_reward"] = coins > 0;
        }
        Add(account->profile, "coin", coins);
        CountResult(account->profile, place == 0);
        GainTrophies(account->profile, trophies);
        Json& record = CategoryRecord(account->profile, category);
        CountResult(record, place == 0);
        // The loss was limited by the player's trophies in all, and he may have fewer in this
        // category, so `AddTrophies` stops at 0 here as well.
        AddTrophies(record, trophies);
        AddToChest(server, *account, score);
        AddExperience(server, *account, 10 + score / 10);
    }
    return results;
}

// `scores` must not be empty, since the last entry is changed at the end. With four players the
// bets are 1, 1, 1 and -3, which add up to 0.
Json FriendlyResults(std::vector<Score> scores)
{
    Rank(scores);
    Json results = Json::array();
    for (const auto& [uid, score] : scores)
        results.push_back({{"uid", uid}, {"delta_trophy", 0}, {"delta_coin", 0}, {"delta_friendly_bet", 1}, {"can_multiply_reward", false}});
    results.back()["delta_friendly_bet"] = 1 - int(scores.size());
    return results;
}
}
