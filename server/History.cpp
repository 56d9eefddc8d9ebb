/*
 * Stores a row for each finished match and gives a player his latest ones. `Keep` joins the match
 * with its results and drops the oldest row when there are too many. `Of` walks the rows backwards
 * and adds the players' profiles as they are now. Both rely on keys that sort by time.
 */
#include "History.h"
#include "GameServer.h"
#include "Messages.h"
#include "Town.h"

namespace server {
namespace {
// `KEPT` limits the rows of all players together, `SHOWN` those in one answer.
constexpr size_t KEPT = 1000, SHOWN = 50;
}

void History::Keep(const Json& match, const Json& results)
{
    Json uids = Json::array(), scores = Json::array();
    // The outer loop sets the order of `uids`. The winner is taken from its front, so `results`
    // must begin with him.
    for (const Json& result : results)
        for (const Json& player : match["players"])
            if (player["uid"] == result["uid"]) {
                uids.push_back(player["uid"]);
                scores.push_back({{"uid", player["uid"]}, {"score", player["score"]}, {"delta_trophy", result["delta_trophy"]},
                                  {"delta_friendly_bet", Number(result, "delta_friendly_bet")}});
            }
    const qint64 now = qint64(mServer.Now());
    // Keys are compared as text, which follows time as long as the seconds have equally many
    // digits, as they do until 2286. The id tells apart matches that end in the same second.
    Json& kept = mMatches.Add(std::to_string(now) + Text(match, "id"), {{"players", uids}, {"game_over_data", scores}, {"created_at", now},
                                                                        {"updated_at", now}, {"winner", uids[0]}});
    // `match` is const, so `[]` can't add a missing key: all five must be there.
    for (const char* key : {"id", "bet", "category", "is_friendly", "friendly_bet"})
        kept[key] = match[key];
    // One row is added at a time, so removing one is enough. The first key is the oldest.
    if (mMatches.All().size() > KEPT)
        mMatches.Remove(mMatches.All().begin()->first);
}

Json History::Of(const std::string& uid) const
{
    Json history = Json::array();
    const auto& matches = mMatches.All();
    for (auto match = matches.rbegin(); match != matches.rend() && history.size() < SHOWN; ++match) {
        const Json& players = match->second["players"];
        if (std::find(players.begin(), players.end(), uid) == players.end())
            continue;
        // A copy of the row, so the profiles don't get into the store.
        Json& shown = history.emplace_back(match->second);
        shown["profiles"] = Json::array();
        for (const std::string player : players)
            if (const Account* account = mServer.accounts->Find(player))
                shown["profiles"].push_back(Friend(mServer, *account));
    }
    return history;
}

const Messages messages{{"get_match_history", [](GameServer& server, Account& me, const Json&) {
    server.Send(me.uid, "match_history", {{"history", server.Get<History>().Of(me.uid)}});
}}};
}
