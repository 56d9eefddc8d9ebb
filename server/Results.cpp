#include "Results.h"
#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"

namespace server {
namespace {
// A loss ends at no trophies.
int Trophies(int place, int players, int held)
{
    const int change = players > 1 ? 12 - 18 * place / (players - 1) : 12;
    return std::max(-held, change);
}

void CountWin(Json& record, bool hasWon, int trophies)
{
    const int streak = hasWon ? Number(record, "win_streak") + 1 : Number(record, "win_streak");
    record["win_streak"] = streak;
    record["best_win_streak"] = std::max(streak, Number(record, "best_win_streak"));
    record["total_won"] = Number(record, "total_won") + hasWon;
    record["trophy"] = std::max(0, Number(record, "trophy") + trophies);
    record["best_trophy"] = std::max(Number(record, "trophy"), Number(record, "best_trophy"));
}

Json& CategoryRecord(Json& profile, int category)
{
    Json& records = profile["category_trophies"];
    for (Json& record : records)
        if (record["category_id"] == category)
            return record;
    records.push_back({{"category_id", category}});
    return records.back();
}

void AddExperience(GameServer& server, Account& account, int amount)
{
    Json& level = account.profile["level"];
    Add(level, "xp", amount);
    Add(level, "xp_comp", amount);
    Add(level, "xp_next", -amount);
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
}

bool CanPay(GameServer& server, Account& account)
{
    server.accounts->Refresh(account);
    return account.profile["total_match"] == 0 || account.profile["energy"] >= server.catalogues->Param("energy_match_cost");
}

void ChargeMatch(GameServer& server, Account& account)
{
    Json& profile = account.profile;
    if (profile["total_match"] > 0) {
        if (profile["energy"] >= server.catalogues->Param("energy_capacity"))
            profile["last_energy_at"] = server.Now();
        profile["energy"] = std::max(0, Number(profile, "energy") - server.catalogues->Param("energy_match_cost"));
    }
    Add(profile, "total_match", 1);
}

Json Results(GameServer& server, const std::vector<Seat>& seats, int category, int vault)
{
    std::vector<const Seat*> ranking;
    for (const Seat& seat : seats)
        ranking.push_back(&seat);
    std::stable_sort(ranking.begin(), ranking.end(), [](const Seat* a, const Seat* b) { return a->player["score"] > b->player["score"]; });

    const Json shares = server.catalogues->Params().value("coin_win_rates", Json::array());
    Json results = Json::array();
    for (size_t place = 0; place < ranking.size(); ++place) {
        const Json& player = ranking[place]->player;
        const int trophies = Trophies(int(place), int(ranking.size()), Number(player, "trophy"));
        const int coins = place < shares.size() ? vault * shares[place].get<int>() / 100 : 0;
        results.push_back({{"uid", player["uid"]}, {"delta_trophy", trophies}, {"delta_coin", coins}, {"can_multiply_reward", false}});

        Account* account = server.accounts->Find(player["uid"]);
        if (!account)
            continue;
        Add(account->profile, "coin", coins);
        CountWin(account->profile, place == 0, trophies);
        CountWin(CategoryRecord(account->profile, category), place == 0, trophies);
        Add(account->profile["chest"], "total_score", Number(player, "score"));
        AddExperience(server, *account, 10 + Number(player, "score") / 10);
    }
    return results;
}
}
