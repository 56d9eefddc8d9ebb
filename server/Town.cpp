/*
 * Runs the bots, which act like players: it creates their accounts, lets them come online and
 * leave, has them play matches among themselves, and sends requests in their name. Open comes
 * first, as it fills an empty town, plans the first Live and fills mAwake. From then on the clock
 * calls Live through the table at the end, and each run plans the next. IsAwakeAt tells who should
 * be online and mAwake who is; ComeAndGo brings the two together. Requests go another way: LetAsk
 * plans one, and the clock later hands it to the server.
 */
#include "Town.h"
#include "Catalogues.h"
#include "Clock.h"
#include "Connections.h"
#include "GameServer.h"
#include "Leagues.h"
#include "Lobbies.h"
#include "Matches.h"
#include "Random.h"
#include "Results.h"

namespace server {
namespace {
constexpr double STEP = 10 * 60;

// Whether a bot is online at this time. That changes each half hour as if by chance; more bots are online in the evening.
bool IsAwakeAt(double time, const Account& bot)
{
    const size_t self = std::hash<std::string>()(bot.uid);
    // The uid shifts the start of the half hour, so bots don't all change at the same moment.
    const qint64 half = (qint64(time) + qint64(self % 1800)) / 1800;
    const int hour = int(time / 3600 + 3) % 24;
    // An eagerness of 80 gives 30 + 20 = 50, and 70 from 18 to 24 o'clock.
    const int chance = 30 + Number(bot.habits, "eagerness") / 4 + (hour >= 18 ? 20 : 0);
    // The hash depends only on the bot and the half hour, so repeated calls within it agree, and
    // nothing has to be stored.
    return int(qHash(half, self) % 100) < chance;
}

bool IsBot(const Json& record)
{
    // Settle reads these seven fields without a check of its own.
    return !Text(record, "name").empty() && !Text(record, "country").empty() && record.at("avatar_id").is_number() && record.at("cover_image").is_number()
        && record.at("league").is_number() && record.at("skill").is_number() && record.at("trophies").is_number();
}
}

void Town::Open()
{
    const auto& people = mServer.accounts->All();
    // Bots are created only if there are none, so a restart with a kept town doesn't double them.
    if (std::none_of(people.begin(), people.end(), [](const auto& entry) { return entry.second.IsBot(); }))
        for (const Json& bot : mServer.catalogues->Data("bots", IsBot))
            Settle(bot);
    // Both are planned already, unless the town is new or its file was damaged.
    if (mServer.clock->Planned("town_lives").empty())
        mServer.clock->PlanAt(mServer.Now() + STEP, "town_lives");
    if (mServer.clock->Planned("season_ends").empty())
        mServer.clock->PlanAt(SeasonEnd(mServer.Now()), "season_ends");
    // Sets the starting state without "online" events, unlike ComeAndGo.
    for (const auto& [uid, account] : people)
        if (account.IsBot() && IsAwakeAt(mServer.Now(), account))
            mAwake.insert(uid);
}

// Creates the account of a bot, with results and balances that fit its trophies.
void Town::Settle(const Json& bot)
{
    const int trophies = bot["trophies"], eagerness = Random(100);
    Account& account = mServer.accounts->Create(Accounts::NewId(), bot["name"], bot["country"], bot["avatar_id"],
                                                {{"skill", bot["skill"]}, {"eagerness", eagerness}});
    Json& profile = account.profile;
    // With 360 trophies, a skill of 0.75 and 10 from Random(20), this gives 110 matches, of which
    // int(110 * 0.35) = 38 are won.
    const int matches = 10 + trophies / 4 + Random(20), won = int(matches * (0.1 + bot["skill"].get<double>() / 3));
    // No streak may be longer than the number of wins; the current streak below is in turn capped
    // by this best one.
    const int streak = std::min(won, 1 + Random(10));
    profile.update({{"trophy", trophies}, {"best_trophy", trophies + Random(60)}, {"league", bot["league"]}, {"total_match", matches},
                    {"total_won", won}, {"win_streak", std::min(streak, Random(3))}, {"best_win_streak", streak}, {"total_vs", matches / 6},
                    {"coin", 300 + Random(4000)}, {"gem", 20 + Random(300)}, {"season_trophies", std::min(trophies, Random(150))}});
    const int reaction = 1 + Random(4);
    profile["customization"].update({{"cover_image", bot["cover_image"]}, {"emote_pack", 1 + Random(4)}, {"reactions", {reaction, reaction + 3, reaction + 6}}});
    AddExperience(mServer, account, matches * 15);
    for (int left = 3, category = 1 + Random(3); left > 0; --left, category += 1 + Random(4)) {
        // The three categories get 3/7, 2/7 and 1/7 of the trophies: 350 are split into 150, 100
        // and 50. The remaining seventh is listed under no category.
        const int asked = matches * left / 2 + 5, share = trophies * left / 7, wins = won * left / 7;
        profile["favorite_categories"].push_back({{"category_id", category}, {"correct", int(asked * bot["skill"].get<double>())}, {"total", asked}});
        profile["category_trophies"].push_back({{"category_id", category}, {"trophy", share}, {"best_trophy", share},
                                                {"total_won", wins}, {"win_streak", 0}, {"best_win_streak", std::min(wins, streak)}});
    }
}

// Plans its next run before anything else, as Open plans only the first. Steps grow longer than
// STEP only when the clock is more than 1000 steps behind, which is about a week.
void Town::Live()
{
    // If the server was off for long, the time is made up for in longer steps.
    mServer.clock->PlanAt(mServer.Now() + std::max(STEP, mServer.clock->Behind() / 1000), "town_lives");
    if (mServer.clock->Behind() < STEP) // nobody needs to hear who came and went while the server was off
        ComeAndGo();
    PlayAMatch();
}

void Town::ComeAndGo()
{
    for (const auto& [uid, account] : mServer.accounts->All()) {
        // A bot in a match stays online until its end: a match doesn't wait for the answers of those who are offline.
        if (!account.IsBot() || IsAwakeAt(mServer.Now(), account) == IsAwake(uid) || mServer.Get<Matches>().Of(uid))
            continue;
        // Only bots whose state must change get this far, so a failed insert means that the bot
        // was online and now leaves.
        const bool comes = mAwake.insert(uid).second;
        if (!comes)
            mAwake.erase(uid);
        // mAwake is changed before the event, so whoever asks for the Status during it gets the
        // new one.
        Events::CallAll(comes ? "online" : "offline", mServer, *mServer.accounts->Find(uid));
    }
}

void Town::PlayAMatch()
{
    std::vector<Score> scores;
    // Skills of 0.25 and 0.75 give 75 and 225 points before the random part, which is large enough
    // to let the weaker bot win at times.
    for (const Account* bot : Opponents(5, Random(6000), Random(2) ? "TR" : "US"))
        scores.push_back({bot->uid, int(bot->Skill() * 300) + Random(200)});
    if (!scores.empty())
        Results(mServer, scores, 1 + Random(12), 100 * int(scores.size()), 5);
}

std::vector<Account*> Town::Opponents(int count, int trophies, const std::string& country)
{
    std::vector<std::pair<int, std::string>> idle;
    // The 100'000 puts sleeping bots behind those awake: for a target of 1000 trophies, a bot
    // awake with 4000 ranks at 3000, a sleeping one with exactly 1000 at 100'000.
    for (const auto& [uid, account] : mServer.accounts->All())
        if (account.IsBot() && account.profile["country"] == country && !mServer.Get<Matches>().Of(uid) && !mServer.Get<Lobbies>().Of(uid))
            idle.emplace_back((IsAwakeAt(mServer.Now(), account) ? 0 : 100'000) + std::abs(Number(account.profile, "trophy") - trophies), uid);
    std::sort(idle.begin(), idle.end());
    // For 5 opponents the best 15 are kept and shuffled, so the same few don't turn up each time.
    // If too few bots are idle, the result is shorter than `count`, or empty.
    idle.resize(std::min<size_t>(idle.size(), count * 3));
    Shuffle(idle);
    idle.resize(std::min<size_t>(idle.size(), count));
    std::vector<Account*> opponents;
    for (const auto& [distance, uid] : idle)
        opponents.push_back(mServer.accounts->Find(uid));
    return opponents;
}

const Account& Town::StandIn(const std::string& name) const
{
    std::vector<const Account*> bots;
    for (const auto& [uid, account] : mServer.accounts->All())
        if (account.IsBot())
            bots.push_back(&account);
    // The choice holds as long as the set of bots stays the same. Without bots, max avoids a
    // division by zero, and `at` throws.
    return *bots.at(std::hash<std::string>()(name) % std::max<size_t>(1, bots.size()));
}

double Town::Soon(double seconds) const
{
    // A lever of 0 or more replaces the chance entirely, even if it exceeds `seconds`; a negative
    // one leaves it on. Otherwise 10 seconds become 2 to 10.
    return mServer.levers.botsWait >= 0 ? mServer.levers.botsWait : seconds * (0.2 + 0.8 * Chance());
}

void Town::LetAsk(const Account& bot, double seconds, const std::string& request, const Json& data)
{
    // The plan holds the uid and not the account, which is looked up again when the time comes.
    mServer.clock->PlanAt(mServer.Now() + Soon(seconds), "bot_asks", {{"uid", bot.uid}, {"request", request}, {"data", data}});
}

void Town::Hurry(const std::string& bot)
{
    for (const Json& about : mServer.clock->Planned("bot_asks"))
        if (bot.empty() || Text(about, "uid") == bot)
            mServer.clock->PlanAt(mServer.Now(), "bot_asks", about);
}

std::string Status(GameServer& server, const std::string& uid)
{
    // Comes first, as somebody in a match usually counts as online too.
    if (server.Get<Matches>().Of(uid))
        return "ingame";
    return server.connections->IsOnline(uid) || server.Get<Town>().IsAwake(uid) ? "online" : "offline";
}

Json Friend(GameServer& server, const Account& account)
{
    Json view{{"uid", account.uid}, {"status", Status(server, account.uid)}};
    // Only the keys listed here are copied, so a new profile field stays hidden from others until
    // it is added.
    for (const char* key : {"customization", "nickname", "level", "coin", "share_id", "total_won", "trophy"})
        view[key] = account.profile[key];
    return view;
}

Json SmallTalk(GameServer& server, const Account& hearer, const std::string& kind)
{
    return server.catalogues->Data("small_talk")[Country(Text(hearer.profile, "country"))][kind];
}

// These names must match those given to PlanAt, or a plan finds no handler.
const Deadlines deadlines{
    {"town_lives", [](GameServer& server, const Json&) { server.Get<Town>().Live(); }},
    {"bot_asks", [](GameServer& server, const Json& about) {
        // If the account is gone by now, its request is dropped.
        if (Account* bot = server.accounts->Find(Text(about, "uid")))
            server.Ask(*bot, Text(about, "request"), about.at("data"));
    }},
};
}
