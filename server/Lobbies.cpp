/*
 * Keeps private lobbies in memory and handles what players and bots ask of them. Handlers for
 * members get the live lobby from MyLobby or MyOwnLobby, which refuse a player who is in none or
 * not the owner, and pass news on through Tell. Going offline plans two deadlines, one for the
 * ownership and a later one for the place; coming back cancels both. A player is in one lobby at
 * most, so Leave must come before he enters another.
 */
#include "Lobbies.h"
#include "Accounts.h"
#include "Blocks.h"
#include "Clock.h"
#include "Connections.h"
#include "Friends.h"
#include "Matches.h"
#include "Messages.h"
#include "Questions.h"
#include "Random.h"
#include "Town.h"

namespace server {
namespace {
constexpr size_t MAX_PLAYERS = 10, KEPT_LINES = 50;
constexpr double KEEPS_PLACE = 5 * 60, KEEPS_OWNERSHIP = 20; // seconds, for a player who is offline

std::string InLowerCase(const std::string& key)
{
    return QString::fromStdString(key).toLower().toStdString();
}

// Gives the end if the player is not in the list. The iterator is void once the list changes.
auto Place(Json& players, const std::string& uid)
{
    return std::find_if(players.begin(), players.end(), [&](const Json& player) { return player["uid"] == uid; });
}

// New players are added at the back, so this finds the one online who joined first.
auto FindOnline(GameServer& server, Json& players)
{
    return std::find_if(players.begin(), players.end(), [&](const Json& player) { return server.connections->IsOnline(player["uid"]); });
}
}

// Goes through a copy of the players, so that a change to the lobby during sending cannot upset
// the loop.
void Lobbies::Tell(const Json& lobby, const std::string& name, const Json& data)
{
    const Json players = lobby["players"];
    for (const Json& player : players)
        mServer.SendStep(player["uid"], name, data);
}

// Searches all lobbies. The pointer stays valid while others are added or erased, as a map does
// not move its entries, but not beyond the end of this lobby.
Json* Lobbies::Of(const std::string& uid)
{
    for (auto& [id, lobby] : mLobbies)
        if (Place(lobby["players"], uid) != lobby["players"].end())
            return &lobby;
    return nullptr;
}

// Does not look for an earlier lobby of the owner: the caller has to call Leave first. The access
// key is stored in lower case, as Join compares it that way.
const Json& Lobbies::Create(const Account& owner)
{
    const std::string id = Accounts::NewToken();
    const int now = int(mServer.Now());
    return mLobbies[id] = {{"id", id}, {"owner_id", owner.uid}, {"access_key", InLowerCase(Accounts::NewKey())}, {"category", 1},
                           {"players", Json::array({Friend(mServer, owner)})}, {"bet", "ice_cream"}, {"created_at", now}, {"updated_at", now},
                           {"last_msgs", Json::array()}};
}

// The id must match exactly, the access key in any case. An empty key finds nothing.
const Json& Lobbies::Join(const Account& player, const std::string& key)
{
    const auto found = std::find_if(mLobbies.begin(), mLobbies.end(), [&](const auto& lobby) {
        return !key.empty() && (lobby.first == key || lobby.second["access_key"] == InLowerCase(key));
    });
    if (found == mLobbies.end())
        throw Refusal{"lobby_not_found"};
    Json& lobby = found->second;
    // Joining again changes nothing and is not announced to the others.
    if (Place(lobby["players"], player.uid) != lobby["players"].end())
        return lobby;
    // Checked before Leave, so a player refused by a full lobby keeps the one he has.
    if (lobby["players"].size() >= MAX_PLAYERS)
        throw Refusal{"max_users"};
    Leave(player);
    // Told before he is added, so the news reaches only those who were there already.
    Tell(lobby, "user_joined_lobby", {{"data", Friend(mServer, player)}});
    lobby["players"].push_back(Friend(mServer, player));
    return lobby;
}

void Lobbies::Leave(const Account& player)
{
    Json* lobby = Of(player.uid);
    if (!lobby)
        return;
    // Only a friendly match is left along with the lobby; another kind goes on.
    if (Match* match = mServer.Get<Matches>().Of(player.uid); match && match->IsFriendly())
        match->Leave(player.uid);
    Json& players = (*lobby)["players"];
    players.erase(Place(players, player.uid));
    // Needed even if the owner stays, for `next` also decides whether the lobby lives on.
    auto next = FindOnline(mServer, players);
    if (next == players.end()) // nobody is online, but a player who is offline may come back
        next = std::find_if(players.begin(), players.end(), [&](const Json& player) { return !mServer.accounts->Find(player["uid"])->IsBot(); });
    if (next == players.end()) {
        mLobbies.erase(Text(*lobby, "id"));
        return;
    }
    Tell(*lobby, "user_left_lobby", {{"uid", player.uid}});
    if ((*lobby)["owner_id"] == player.uid)
        SetOwner(*lobby, (*next)["uid"]);
}

void Lobbies::SetOwner(Json& lobby, const std::string& uid)
{
    lobby["owner_id"] = uid;
    Tell(lobby, "owner_changed", {{"uid", uid}});
}

// Checks again, as the absent player may have left or lost the ownership since the deadline was
// planned. If nobody is online he remains owner. He keeps his place either way, but does not get
// the ownership back by returning.
void Lobbies::ReplaceOwner(const std::string& absent)
{
    Json* lobby = Of(absent);
    if (!lobby || (*lobby)["owner_id"] != absent)
        return;
    Json& players = (*lobby)["players"];
    if (const auto next = FindOnline(mServer, players); next != players.end())
        SetOwner(*lobby, (*next)["uid"]);
}

namespace {
Json& MyLobby(GameServer& server, const Account& me)
{
    if (Json* lobby = server.Get<Lobbies>().Of(me.uid))
        return *lobby;
    throw Refusal{"lobby_not_found"};
}

Json& MyOwnLobby(GameServer& server, const Account& me)
{
    Json& lobby = MyLobby(server, me);
    if (lobby["owner_id"] != me.uid)
        throw Refusal{"not_owner"};
    return lobby;
}

int Category(GameServer& server, const Json& data)
{
    const int category = Number(data, "id");
    if (!server.questions->Has(category))
        throw Refusal{"unknown_category"};
    return category;
}

// Takes the lobby by value, so that "status" goes to the client but never into the stored lobby.
// It is worked out before it is set: a new key can move the members of an ordered_json, and
// `players` with them.
void Show(GameServer& server, const Account& me, const char* name, Json lobby)
{
    const Json& players = lobby["players"];
    const bool isPlaying = std::any_of(players.begin(), players.end(), [&](const Json& player) {
        const Match* match = server.Get<Matches>().Of(player["uid"]);
        return match && match->IsFriendly();
    });
    lobby["status"] = isPlaying ? "inplay" : "not_started";
    server.SendStep(me.uid, name, lobby);
}

// An owner who asks again gets the same lobby back. A guest leaves the one he is in and gets his
// own.
void Create(GameServer& server, Account& me, const Json&)
{
    const Json* lobby = server.Get<Lobbies>().Of(me.uid);
    if (lobby && lobby->at("owner_id") == me.uid)
        return Show(server, me, "lobby_created", *lobby);
    server.Get<Lobbies>().Leave(me);
    Show(server, me, "lobby_created", server.Get<Lobbies>().Create(me));
}

// Here "uid" holds the lobby's id or access key, not a player's uid.
void Join(GameServer& server, Account& me, const Json& data)
{
    Show(server, me, "lobby_data", server.Get<Lobbies>().Join(me, Text(data, "uid")));
}

void Leave(GameServer& server, Account& me, const Json&)
{
    server.Get<Lobbies>().Leave(me);
    server.SendStep(me.uid, "leave_data", {{"status", "ok"}});
}

void ChangeCategory(GameServer& server, Account& me, const Json& data)
{
    Json& lobby = MyOwnLobby(server, me);
    // Looked up before anything is stored, so an unknown category leaves the lobby as it was.
    const int category = Category(server, data);
    lobby["category"] = category;
    server.Get<Lobbies>().Tell(lobby, "category_changed", {{"id", category}});
}

void ChangeBet(GameServer& server, Account& me, const Json& data)
{
    Json& lobby = MyOwnLobby(server, me);
    const std::string bet = Text(data, "bet");
    if (bet != "ice_cream" && bet != "pizza" && bet != "coffee")
        throw Refusal{"unknown_bet"};
    lobby["bet"] = bet;
    server.Get<Lobbies>().Tell(lobby, "lobby_bet_changed", {{"bet", bet}});
}

// Open to each member, as it changes nothing: the owner has to follow it with
// "change_lobby_category".
void Suggest(GameServer& server, Account& me, const Json& data)
{
    server.Get<Lobbies>().Tell(MyLobby(server, me), "category_suggested", {{"uid", me.uid}, {"cat", Category(server, data)}});
}

void Say(GameServer& server, Account& me, const Json& data)
{
    Json& lobby = MyLobby(server, me);
    const Json line = SaidBy(me.uid, data);
    Json& lines = lobby["last_msgs"];
    lines.push_back(line);
    // The 51st line pushes out the oldest.
    if (lines.size() > KEPT_LINES)
        lines.erase(0);
    server.Get<Lobbies>().Tell(lobby, "lobby_msgs_received", line);
}

void Invite(GameServer& server, Account& me, const Json& data)
{
    const std::string id = MyOwnLobby(server, me)["id"];
    // Anyone who is no friend or has blocked the sender is passed over in silence, and the answer
    // is "ok" all the same. Find is followed only for friends.
    for (const std::string uid : data.at("uids"))
        if (server.Get<Friends>().AreFriends(me.uid, uid) && !HasBlocked(*server.accounts->Find(uid), me.uid))
            server.Send(uid, "invited_lobby", {{"from", me.uid}, {"lobby", id}});
    server.SendStep(me.uid, "invite_lobby", {{"status", "ok"}});
}

// Takes whoever is ready and leaves the others out. An owner whose only guest is a person offline
// makes one player, which is refused.
void Start(GameServer& server, Account& me, const Json&)
{
    Json& lobby = MyOwnLobby(server, me);
    if (server.Get<Matches>().Of(me.uid))
        throw Refusal{"has_active_match"};
    std::vector<Account*> players;
    for (const Json& player : lobby["players"]) {
        Account* account = server.accounts->Find(player["uid"]);
        const std::string status = Status(server, account->uid);
        if (status == "online" || (account->IsBot() && status == "offline")) // a bot that has joined plays, even if it has gone offline since
            players.push_back(account);
    }
    if (players.size() < 2)
        throw Refusal{"not_enough_users"};
    server.Get<Matches>().Begin(lobby["category"], players, lobby["bet"]);
}
}

const Messages messages{
    {"create_lobby", Create},
    {"join_lobby", Join},
    {"leave_lobby", Leave},
    {"change_lobby_category", ChangeCategory},
    {"change_lobby_bet", ChangeBet},
    {"suggest_lobby_category", Suggest},
    {"send_msg_lobby", Say},
    {"invite_lobby", Invite},
    {"start_match_lobby", Start},
};

const Events events{
    {"offline", [](GameServer& server, Account& who) {
        if (who.IsBot() || !server.Get<Lobbies>().Of(who.uid))
            return;
        // For someone who goes offline at 1000, the ownership passes on at 1020 and the place is
        // lost at 1300.
        server.clock->PlanAt(server.Now() + KEEPS_OWNERSHIP, "lobby_ownership", who.uid);
        server.clock->PlanAt(server.Now() + KEEPS_PLACE, "lobby_place", who.uid);
    }},
    {"online", [](GameServer& server, Account& who) {
        server.clock->Cancel("lobby_ownership", who.uid);
        server.clock->Cancel("lobby_place", who.uid);
    }},
    {"deleted", [](GameServer& server, Account& who) { server.Get<Lobbies>().Leave(who); }},
};

const Deadlines deadlines{
    {"lobby_ownership", [](GameServer& server, const Json& uid) { server.Get<Lobbies>().ReplaceOwner(uid); }},
    {"lobby_place", [](GameServer& server, const Json& uid) {
        // The account may have been deleted since the plan was made.
        if (const Account* who = server.accounts->Find(uid))
            server.Get<Lobbies>().Leave(*who);
    }},
};

const BotAnswers answers{
    {"invited_lobby", [](GameServer& server, Account& bot, const Json& data) {
        server.Get<Town>().LetAsk(bot, 20, "join_lobby", {{"uid", data["lobby"]}});
    }},
    {"lobby_msgs_received", [](GameServer& server, Account& bot, const Json& data) {
        const Account& speaker = *server.accounts->Find(Text(data, "uid"));
        const Json lines = SmallTalk(server, speaker, "answers");
        // Tell reaches the speaker too, so without the check for bots they could answer each
        // other, and themselves, without end. AnyOf is reached only with lines to pick from.
        if (!lines.empty() && !speaker.IsBot() && !Random(3))
            server.Get<Town>().LetAsk(bot, 15, "send_msg_lobby", {{"type", "text"}, {"text", AnyOf(lines)}});
    }},
};
}
