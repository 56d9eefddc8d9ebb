// How duels come about: with any player who waits for one, or by an invitation.
#include "Accounts.h"
#include "Blocks.h"
#include "Catalogues.h"
#include "Clock.h"
#include "DuelSessions.h"
#include "Duels.h"
#include "Messages.h"
#include "Random.h"
#include "Results.h"
#include "Town.h"

namespace server {
namespace {
// Brings two players together and starts their duel. RequestDuel sorts the requests: a random one
// costs energy and joins a waiting duel or opens one with a single player, for whom FindBot later
// seeks a bot; an invitation is stored in this table until it is answered. Both ways pass through
// Meet, which needs both players in the duel and gives it its session, and through StartFor, which
// tells the player who acts. The other player hears of it by a message of his own.
struct Invitations : Table<Json>
{
    explicit Invitations(GameServer& server) : Table(*server.store, "duel_invitations", {"id", "from", "to", "created_at"}) {}
};

// The direction counts: an invitation from `to` to `from` is not found here. The pointer leads
// into the table, so it must not be used after that invitation is removed.
const Json* FindInvitation(GameServer& server, const std::string& from, const std::string& to)
{
    for (const auto& [id, invitation] : server.Get<Invitations>().All())
        if (invitation["from"] == from && invitation["to"] == to)
            return &invitation;
    return nullptr;
}

// The duel has both its players now. Invitations between them are removed, however the duel came about.
void Meet(GameServer& server, Json& duel)
{
    server.Get<DuelSessions>().Begin(duel);
    for (int side = 0; side < 2; ++side)
        if (const Json* open = FindInvitation(server, UidOf(duel, side), UidOf(duel, 1 - side)))
            server.Get<Invitations>().Remove(std::to_string(open->at("id").get<int>()));
}

// The opponent in the view is the sender, so this suits only the player who was invited.
Json InvitationView(GameServer& server, const Json& invitation)
{
    const Account& from = Known(server.accounts->Find(invitation["from"]));
    return {{"id", invitation["id"]}, {"vs_type", "1v1"}, {"created_at", invitation["created_at"]}, {"opponent", Friend(server, from)}};
}

// Reports the energy as it is at this moment, so a cost must be taken before the call.
void TellAdded(GameServer& server, const Account& me, const char* type, const char* status)
{
    server.Send(me.uid, "request_added", {{"type", type}, {"status", status}, {"energy", me.profile["energy"]}});
}

// Counts and opens the duel for the player who acts. It must follow Meet where both players are
// known, since Meet still changes the duel that is sent here.
void StartFor(GameServer& server, Account& me, const Json& duel)
{
    Add(me.profile, "total_vs", 1);
    server.Get<Duels>().Open(me, duel);
    server.Send(me.uid, "1v1_match_started", {{"match", DuelFor(server, duel, me)}, {"match_id", duel["id"]}});
}

}

// A block on either side is enough to keep the two apart. Comparing the addresses keeps a player
// from meeting himself, so both must be the accounts themselves, not copies.
bool MayMeet(const Account& one, const Account& other)
{
    return &one != &other && Country(one.profile["country"]) == Country(other.profile["country"]) && !HasBlocked(one, other.uid) && !HasBlocked(other, one.uid);
}

// Checks nothing itself: whether the two may meet is up to the caller. StartFor counts the duel
// for `me`, so only the other's count is raised here. He gets just the row for his list, under a
// name that depends on the type.
void BeginDuel(GameServer& server, const char* type, Account& me, Account& other)
{
    Json& duel = server.Get<Duels>().Create(type, {me.uid, other.uid});
    Meet(server, duel);
    StartFor(server, me, duel);
    Add(other.profile, "total_vs", 1);
    const bool isInvited = duel["type"] == "invite";
    server.Send(other.uid, isInvited ? "1v1_invite_match_started" : "1v1_swipe_match_started", {{"match", DuelRowFor(server, duel, other)}});
}

namespace {
// Beyond MayMeet, two players can't be brought together while a duel between them still runs.
bool CanMeet(GameServer& server, const Account& one, const Account& other)
{
    return MayMeet(one, other) && !server.Get<Duels>().Running(one.uid, other.uid);
}

// Makes `me` the second player of a duel. The first player may have finished his first turn already.
void Join(GameServer& server, Account& me, int id)
{
    Json& duel = Known(server.Get<Duels>().Find(id));
    // The first player's own duel count was raised when he opened the duel, so only the second
    // player goes through StartFor here.
    const std::string first = UidOf(duel, 0);
    duel["players"].push_back(me.uid);
    Meet(server, duel);
    // The turn may have passed to side 1 while nobody was there to take it. It is given before
    // StartFor, so that the newcomer is sent the duel as it is afterwards.
    if (duel["turn"] == 1)
        GiveTurn(server, duel, 1);
    StartFor(server, me, duel);
    server.Send(first, "vs_opponent_found", {{"match_id", id}, {"opponent", DuelPlayer(server, me, id)}, {"players", duel["players"]}, {"session_id", duel["session"]}});
}

// Returns the first duel with a single player whom `me` can meet, or 0 for none. The player's own
// waiting duel is passed over, because MayMeet refuses the same account.
int Waiting(GameServer& server, const Account& me)
{
    for (const auto& [id, duel] : server.Get<Duels>().All()) {
        const Account* first = duel["players"].size() == 1 ? server.accounts->Find(duel["players"][0]) : nullptr;
        if (first && CanMeet(server, *first, me))
            return duel["id"];
    }
    return 0;
}

void StartRandom(GameServer& server, Account& me)
{
    const int cost = server.catalogues->Param("1v1_random_energy_cost");
    // Refreshed first, so that the check and the payment work on the present energy.
    server.accounts->Refresh(me);
    if (me.profile["energy"] < cost)
        throw Refusal{"not_enough_energy"};
    TakeEnergy(server, me, cost);
    TellAdded(server, me, "random", "none");
    if (const int waiting = Waiting(server, me))
        return Join(server, me, waiting);
    const Json& duel = server.Get<Duels>().Create("random", {me.uid});
    StartFor(server, me, duel);
    // The deadline is set only for a duel that was left waiting. If somebody joins before, FindBot
    // finds two players and does nothing.
    server.clock->PlanAt(server.Now() + server.Get<Town>().Soon(120), "duel_needs_opponent", duel["id"]);
}

// Lets a bot join the duel if no player has joined it by now.
void FindBot(GameServer& server, const Json& id)
{
    const Json* duel = server.Get<Duels>().Find(id);
    Account* first = duel && duel->at("players").size() == 1 ? server.accounts->Find(UidOf(*duel, 0)) : nullptr;
    if (!first)
        return;
    // The bot joins as the second player and so gets "1v1_match_started", the message that starts
    // his play. If no bot can meet the player, the search is repeated after 600.
    for (Account* bot : server.Get<Town>().Opponents(100, Number(first->profile, "trophy"), Country(first->profile["country"])))
        if (CanMeet(server, *first, *bot))
            return Join(server, *bot, id);
    server.clock->PlanAt(server.Now() + 600, "duel_needs_opponent", id);
}

void AnswerInvitation(GameServer& server, Account& me, int id, bool isAccepted)
{
    const Json* found = server.Get<Invitations>().Find(std::to_string(id));
    // An invitation to somebody else is refused just like one that doesn't exist.
    if (!found || found->at("to") != me.uid)
        throw Refusal{"request_not_found"};
    // Copied, because the invitation is removed on the next line. It is used up even if the
    // acceptance is then refused for a running duel.
    const std::string from = found->at("from");
    server.Get<Invitations>().Remove(std::to_string(id));
    if (const Json* running = server.Get<Duels>().Running(me.uid, from); running && isAccepted)
        throw Refusal{"has_active_match", {{"match_id", running->at("id")}, {"to_id", from}}};
    TellAdded(server, me, "invite", isAccepted ? "accept" : "reject");
    if (!isAccepted)
        return server.Send(from, "vs_invite_rejected", {{"id", id}, {"uid", me.uid}});
    BeginDuel(server, "invite", me, Known(server.accounts->Find(from)));
}

// The order of the checks gives each refusal its exact reason. After the checks for the same
// account, a running duel and the country, only a block can make CanMeet fail.
void Invite(GameServer& server, Account& me, const std::string& to)
{
    const Account* other = server.accounts->Find(to);
    if (!other || other == &me)
        throw Refusal{"user_not_found"};
    if (const Json* running = server.Get<Duels>().Running(me.uid, to))
        throw Refusal{"has_active_match", {{"match_id", running->at("id")}, {"to_id", to}}};
    if (Country(me.profile["country"]) != Country(other->profile["country"]))
        throw Refusal{"country_not_same"};
    if (!CanMeet(server, me, *other))
        throw Refusal{"blocked"};
    if (const Json* theirs = FindInvitation(server, to, me.uid)) // both invite each other, as for a rematch
        return AnswerInvitation(server, me, theirs->at("id"), true);
    TellAdded(server, me, "invite", "none");
    // Inviting again is confirmed but stores nothing, so there is at most one invitation in each
    // direction. Meet relies on this when it removes one per direction.
    if (FindInvitation(server, me.uid, to))
        return;
    const int id = NewNumber(server.Get<Invitations>().All());
    const Json& invitation = server.Get<Invitations>().Add(std::to_string(id), {{"id", id}, {"from", me.uid}, {"to", to}, {"created_at", qint64(server.Now())}});
    server.Send(to, "vs_match_invited", {{"request", InvitationView(server, invitation)}});
}

// An id other than 0 means an answer, and every status but "accept" rejects. Without an id it is
// an invitation to `to_id`.
void RequestDuel(GameServer& server, Account& me, const Json& data)
{
    if (Text(data, "req_type") == "random")
        StartRandom(server, me);
    else if (const int id = Number(data, "id"))
        AnswerInvitation(server, me, id, Text(data, "status") == "accept");
    else
        Invite(server, me, Text(data, "to_id"));
}

void GetInvitations(GameServer& server, Account& me, const Json&)
{
    Json list = Json::array();
    for (const auto& [id, invitation] : server.Get<Invitations>().All())
        if (invitation["to"] == me.uid)
            LetHappen("vs_match_requests", [&, &invitation = invitation] { list.push_back(InvitationView(server, invitation)); });
    server.Send(me.uid, "vs_match_requests", {{"list", list}});
}

void GetDuels(GameServer& server, Account& me, const Json& data)
{
    constexpr int FINISHED = 20; // how many finished duels are listed, beside all that still run
    Json rows = Json::array();
    int finished = 0;
    // Finished duels are counted even when they are left out: the 20th compares 19 < 20 and is
    // listed, the 21st compares 20 < 20 and is not. The type "finished" leaves out the running
    // ones.
    for (const Json* duel : server.Get<Duels>().Of(me.uid))
        if (IsOver(*duel) ? finished++ < FINISHED : Text(data, "type") != "finished")
            LetHappen("vs_matches", [&] { rows.push_back(DuelRowFor(server, *duel, me)); });
    server.Send(me.uid, "vs_matches", {{"vs_matches", rows}});
}

void Forget(GameServer& server, Account& who)
{
    // A copy, since removing entries from the table while walking through it would break the loop.
    const auto all = server.Get<Invitations>().All();
    for (const auto& [id, invitation] : all)
        if (invitation["from"] == who.uid || invitation["to"] == who.uid)
            server.Get<Invitations>().Remove(id);
}
}

const Messages messages{
    {"vs_matchup_request", RequestDuel},
    {"get_vs_match_requests", GetInvitations},
    {"get_vs_matches", GetDuels},
};
const Events events{{"deleted", Forget}};
// The name must be the one that StartRandom and FindBot plan with.
const Deadlines deadlines{{"duel_needs_opponent", FindBot}};
}
