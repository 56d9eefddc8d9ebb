/*
 * Brings searching players together and keeps the matches that run. A search puts the player into
 * the group for his country and category; when the group's timer ends, Start takes those who have
 * waited longest and Begin makes a Match of them. Messages from clients are then led to that match
 * through Of, which passes over matches that have ended and players who have left. A player waits
 * in one group at most, and Begin takes him out of it.
 */
#include "Matches.h"
#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"
#include "Results.h"

namespace server {
void Matches::Open()
{
    // Finish and Leave erase the entry, so whoever still has it was in a match that never came to
    // its end.
    for (const auto& [uid, account] : mServer.accounts->All())
        if (account.profile.contains("spent"))
            GiveBack(mServer.accounts->Find(uid)->profile);
}

void Matches::Search(Account& account, int category)
{
    // Keeps a player who searches twice from standing in two groups, or twice in one.
    StopSearch(account.uid);
    const Wish wish{Country(account.profile["country"]), category};
    // Must be asked before the brackets below create the group. Groups are kept when they are
    // empty, so the timer is connected once; a second connection would call Start twice.
    const bool isNew = !mGroups.contains(wish);
    Group& group = mGroups[wish];
    if (isNew) {
        group.wait.setSingleShot(true);
        connect(&group.wait, &QTimer::timeout, this, [this, wish] { LetHappen("find_match", [&] { Start(wish); }); });
    }
    // Players beyond the size of a match do not restart the timer, so they cannot put off those
    // before them: with four places, the fifth leaves it running.
    group.uids.push_back(account.uid);
    // The time begins anew with each player, so that the last one sees the search, too.
    if (int(group.uids.size()) <= mServer.levers.players)
        group.wait.start(int(mServer.levers.searchTime * 1000));
}

void Matches::StopSearch(const std::string& uid)
{
    // The group's timer runs on; Start does nothing if it finds the group empty.
    for (auto& [wish, group] : mGroups)
        std::erase(group.uids, uid);
}

void Matches::Start(const Wish& wish)
{
    std::vector<Account*> players;
    Group& group = mGroups[wish];
    std::vector<std::string>& waiting = group.uids;
    // In order of arrival. If six wait for four places, four begin and two wait for another search
    // time, after which bots can fill their match.
    while (!waiting.empty() && int(players.size()) < mServer.levers.players) {
        players.push_back(mServer.accounts->Find(waiting.front()));
        waiting.erase(waiting.begin());
    }
    if (!waiting.empty())
        group.wait.start(int(mServer.levers.searchTime * 1000));
    if (!players.empty())
        Begin(wish.second, players);
}

void Matches::Begin(int category, const std::vector<Account*>& players, const std::string& friendlyBet)
{
    // Finished matches are deleted only here: at its end a match is still sending the result.
    std::erase_if(mMatches, [](const auto& match) { return match->IsOver(); });
    for (const Account* player : players)
        StopSearch(player->uid); // the player may have joined a friendly match while he searched for another
    // The match is in the list before the status events go out, so that Of finds it while they are
    // handled.
    const Match& match = *mMatches.emplace_back(std::make_unique<Match>(mServer, category, players, friendlyBet));
    for (const Seat& seat : match.Seats())
        Events::CallAll("status", mServer, *mServer.accounts->Find(seat.Uid()));
}

// The pointer is good for immediate use only: once the match is over, the next Begin deletes it.
Match* Matches::Of(const std::string& uid)
{
    for (const auto& match : mMatches)
        if (const Seat* seat = match->IsOver() ? nullptr : match->Find(uid); seat && !seat->hasLeft)
            return match.get();
    return nullptr;
}

void Matches::SetOnline(const std::string& uid, bool isOnline)
{
    StopSearch(uid); // a search ends with the connection over which the player began it
    if (Match* match = Of(uid))
        match->SetOnline(uid, isOnline);
}

namespace {
void FindMatch(GameServer& server, Account& me, const Json& data)
{
    const int category = Number(data, "category");
    // Runs before the energy is read, which both the refusal and the answer carry. The match
    // itself is charged only when it is created.
    const bool canPay = CanPay(server, me);
    const Json energy{{"energy", me.profile["energy"]}, {"last_energy_at", me.profile["last_energy_at"]}};
    if (server.Get<Matches>().Of(me.uid))
        throw Refusal{"has_active_match"};
    if (!server.questions->Has(category))
        throw Refusal{"unknown_category"};
    if (!canPay)
        throw Refusal{"not_enough_energy", energy};
    server.Get<Matches>().Search(me, category);
    Json answer{{"status", "searching"}, {"player_count", server.levers.players}};
    answer.update(energy);
    server.Send(me.uid, "find_match", answer);
}

void StopFinding(GameServer& server, Account& me, const Json&)
{
    // Does nothing if the player was not searching; he gets the answer all the same.
    server.Get<Matches>().StopSearch(me.uid);
    server.Send(me.uid, "stop_finding", nullptr);
}

// Throws instead of returning null, so the handlers below can use the result directly. It also
// ensures what the methods of Match require: that the player has a seat.
Match& MyMatch(GameServer& server, const Account& me)
{
    if (Match* match = server.Get<Matches>().Of(me.uid))
        return *match;
    throw Refusal{"match_not_found"};
}
}

const Events events{
    {"online", [](GameServer& server, Account& who) { server.Get<Matches>().SetOnline(who.uid, true); }},
    {"offline", [](GameServer& server, Account& who) { server.Get<Matches>().SetOnline(who.uid, false); }},
    {"deleted", [](GameServer& server, Account& who) {
        // The id must leave the waiting list, since Start looks up the account behind each id.
        // Unlike going offline, which leaves the seat open for a return, deletion gives it up for
        // good.
        server.Get<Matches>().StopSearch(who.uid);
        if (Match* match = server.Get<Matches>().Of(who.uid))
            match->Leave(who.uid);
    }},
};

const Messages messages{
    {"find_match", FindMatch},
    {"stop_finding", StopFinding},
    {"get_match_data", [](GameServer& server, Account& me, const Json&) { server.Send(me.uid, "match_data", MyMatch(server, me).Data(me.uid)); }},
    {"ready_to_start", [](GameServer& server, Account& me, const Json&) { MyMatch(server, me).SetReady(me.uid); }},
    {"answer", [](GameServer& server, Account& me, const Json& data) { MyMatch(server, me).Answer(me.uid, Number(data, "answer")); }},
    {"use_booster", [](GameServer& server, Account& me, const Json& data) { MyMatch(server, me).UseBooster(me.uid, data); }},
    {"send_match_msg", [](GameServer& server, Account& me, const Json& data) { MyMatch(server, me).Say(me.uid, data); }},
};
}
