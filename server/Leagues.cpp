/*
 * Runs weekly seasons in six leagues and answers requests for the leaderboards. Ranking underlies
 * all tables: it filters and sorts the accounts, and Rows turns the result into what clients
 * receive. EndSeason plans the next end, pays rewards by place, and only then moves players and
 * clears their season trophies.
 */
#include "Leagues.h"
#include "Catalogues.h"
#include "Clock.h"
#include "Friends.h"
#include "Messages.h"
#include "Rewards.h"
#include "Town.h"

namespace server {
namespace {
// Unix time began on a Thursday, so its first Monday starts four days in, at 345600.
constexpr double WEEK = 7 * 86400, FIRST_MONDAY = 4 * 86400;
constexpr size_t TOP = 100;
}

// Goes one week past the last full one, so the end lies strictly after `now`: 345600 gives 950400.
// EndSeason, run just as a season ends, thus plans the next end and not the same one again.
double SeasonEnd(double now)
{
    return FIRST_MONDAY + (std::floor((now - FIRST_MONDAY) / WEEK) + 1) * WEEK;
}

namespace {
int Gain(const Account& account)
{
    return Number(account.profile, "season_trophies");
}

int Trophies(const Account& account)
{
    return Number(account.profile, "trophy");
}

// Players are in a league from their first match or duel on.
bool HasPlayed(const Account& account)
{
    return Number(account.profile, "total_match") + Number(account.profile, "total_vs") > 0;
}

// The pointers lead into the accounts and hold only while those exist. Equal players keep the
// order of All(), as the sort is stable.
std::vector<const Account*> Ranking(GameServer& server, int (*by)(const Account&), const std::function<bool(const Account&)>& belongs)
{
    std::vector<const Account*> ranking;
    for (const auto& [uid, account] : server.accounts->All())
        if (belongs(account))
            ranking.push_back(&account);
    std::stable_sort(ranking.begin(), ranking.end(), [by](const Account* a, const Account* b) { return by(*a) > by(*b); });
    return ranking;
}

// Sorted by the trophies of this season, not by the total. The profile is const here, so it must
// already have a "league".
std::vector<const Account*> Standings(GameServer& server, int league)
{
    return Ranking(server, Gain, [league](const Account& account) { return account.profile["league"] == league && HasPlayed(account); });
}

// The rank counts from 0, since rows.size() is read before the row is added; Reward counts from 1.
Json Rows(GameServer& server, const std::vector<const Account*>& ranking)
{
    Json rows = Json::array();
    for (const Account* account : ranking)
        rows.push_back({{"uid", account->uid}, {"trophy", Trophies(*account)}, {"delta_trophy", Gain(*account)}, {"rank", rows.size()},
                        {"profile", Friend(server, *account)}});
    return rows;
}

Json League(GameServer& server, int id)
{
    const Json leagues = server.catalogues->Get("leagues", "US")["leagues"];
    const auto league = std::find_if(leagues.begin(), leagues.end(), [id](const Json& league) { return Number(league, "id") == id; });
    return league != leagues.end() ? *league : Json::object();
}

// How many of a league's players move up or down at the end of a season: what `key` says, but at most a third.
int Moving(const Json& league, const char* key, size_t players)
{
    // The third keeps the two groups apart: of 7 players with counts of 3, two rise and two fall.
    // Below 3 players nobody moves.
    return std::min(Number(league, key), int(players) / 3);
}

void GetLeaderboard(GameServer& server, Account& me, const Json&)
{
    std::vector<const Account*> top = Ranking(server, Trophies, [](const Account&) { return true; });
    // Without the minimum, a shorter list would be filled up with null pointers, which Rows would
    // follow.
    top.resize(std::min(top.size(), TOP));
    const auto friends = Ranking(server, Trophies, [&](const Account& account) { return &account == &me || server.Get<Friends>().AreFriends(me.uid, account.uid); });
    const Json league = League(server, me.profile["league"]);
    const auto table = Standings(server, me.profile["league"]);
    server.Send(me.uid, "leaderboard_data",
                {{"top_list", Rows(server, top)}, {"friends_list", Rows(server, friends)},
                 {"league_data", {{"active", HasPlayed(me)}, {"league", me.profile["league"]}, {"promotion", Moving(league, "promotion_count", table.size())},
                                  {"relegation", Moving(league, "relegation_count", table.size())}, {"time", SeasonEnd(server.Now())}, {"data", Rows(server, table)}}}});
}

// Pays the reward for a season, and notes it for the next "profile", by which the client shows it.
void Reward(Account& account, const Json& league, int rank)
{
    // This stands if no range holds the rank: 0 coins are added, and the place is still noted. If
    // several ranges hold it, the last one wins.
    Json result{{"rank", rank}, {"league", Number(league, "id")}, {"type", "coin"}, {"amount", 0}, {"item_id", 0}};
    for (const Json& reward : league.value("rewards", Json::array())) {
        const std::vector<int> range = reward.value("range", std::vector<int>());
        if (IsReward(reward) && range.size() == 2 && range[0] <= rank && rank <= range[1])
            result.update({{"type", reward["content_type"]}, {"amount", Number(reward, "amount")}});
    }
    Add(account.profile, Text(result, "type").c_str(), result["amount"]);
    account.profile["last_league_reward"] = result;
}

void EndSeason(GameServer& server, const Json&)
{
    server.clock->PlanAt(SeasonEnd(server.Now()), "season_ends");
    // Moves wait until all leagues are paid. A player moved from league 1 to 2 at once would
    // appear in the standings of league 2 as well and be paid again.
    std::map<std::string, int> moves;
    for (int id = 1; id <= 6; ++id) {
        const Json league = League(server, id);
        const auto table = Standings(server, id);
        const int up = Moving(league, "promotion_count", table.size()), down = Moving(league, "relegation_count", table.size());
        for (int place = 0; place < int(table.size()); ++place) {
            Reward(*server.accounts->Find(table[place]->uid), league, place + 1);
            moves[table[place]->uid] = place < up ? 1 : place >= int(table.size()) - down ? -1 : 0;
        }
    }
    for (const auto& [uid, move] : moves) {
        Json& profile = server.accounts->Find(uid)->profile;
        Add(profile, "league", move);
        profile["season_trophies"] = 0;
    }
}
}

const Messages messages{{"get_leaderboard_data", GetLeaderboard}};
const Deadlines deadlines{{"season_ends", EndSeason}};
}
