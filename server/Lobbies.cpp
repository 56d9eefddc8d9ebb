#include "Lobbies.h"
#include "Accounts.h"
#include "Clock.h"
#include "GameServer.h"
#include "Messages.h"
#include "Town.h"

namespace server {
namespace {
constexpr size_t MAX_PLAYERS = 10;
constexpr double KEEPS_PLACE = 5 * 60; // for a player whose connection is lost

std::string InLowerCase(const std::string& key)
{
    return QString::fromStdString(key).toLower().toStdString();
}

auto Place(Json& players, const std::string& uid)
{
    return std::find_if(players.begin(), players.end(), [&](const Json& player) { return player["uid"] == uid; });
}

void Tell(GameServer& server, const Json& lobby, const std::string& name, const Json& data)
{
    for (const Json& player : lobby["players"])
        server.SendStep(player["uid"], name, data);
}
}

std::string Lobbies::Of(const std::string& uid) const
{
    for (const auto& [id, lobby] : mLobbies)
        for (const Json& player : lobby["players"])
            if (player["uid"] == uid)
                return id;
    return {};
}

Json Lobbies::Create(GameServer& server, const Account& owner)
{
    const std::string id = Accounts::NewToken();
    const int now = int(server.Now());
    return mLobbies[id] = {{"id", id}, {"owner_id", owner.uid}, {"access_key", InLowerCase(id.substr(0, 6))}, {"category", 1},
                           {"players", Json::array({Friend(server, owner)})}, {"bet", "ice_cream"}, {"created_at", now}, {"updated_at", now},
                           {"status", "not_started"}, {"last_msgs", Json::array()}};
}

Json Lobbies::Join(GameServer& server, const Account& player, const std::string& key)
{
    const auto found = std::find_if(mLobbies.begin(), mLobbies.end(), [&](const auto& lobby) {
        return !key.empty() && (lobby.first == key || lobby.second["access_key"] == InLowerCase(key));
    });
    if (found == mLobbies.end())
        throw Refusal{"lobby_not_found"};
    Json& lobby = found->second;
    if (Place(lobby["players"], player.uid) != lobby["players"].end())
        return lobby;
    if (lobby["players"].size() >= MAX_PLAYERS)
        throw Refusal{"max_users"};
    Leave(server, player);
    Tell(server, lobby, "user_joined_lobby", {{"data", Friend(server, player)}});
    lobby["players"].push_back(Friend(server, player));
    return lobby;
}

void Lobbies::Leave(GameServer& server, const Account& player)
{
    const auto found = mLobbies.find(Of(player.uid));
    if (found == mLobbies.end())
        return;
    Json& lobby = found->second;
    lobby["players"].erase(Place(lobby["players"], player.uid));
    if (lobby["players"].empty()) {
        mLobbies.erase(found);
        return;
    }
    Tell(server, lobby, "user_left_lobby", {{"uid", player.uid}});
    if (lobby["owner_id"] == player.uid) {
        lobby["owner_id"] = lobby["players"][0]["uid"];
        Tell(server, lobby, "owner_changed", {{"uid", lobby["owner_id"]}});
    }
}

namespace {
void CreateLobby(GameServer& server, Account& me, const Json&)
{
    server.Get<Lobbies>().Leave(server, me);
    server.Send(me.uid, "lobby_created", server.Get<Lobbies>().Create(server, me));
}

void JoinLobby(GameServer& server, Account& me, const Json& data)
{
    server.Send(me.uid, "lobby_data", server.Get<Lobbies>().Join(server, me, Text(data, "uid")));
}

void LeaveLobby(GameServer& server, Account& me, const Json&)
{
    server.Get<Lobbies>().Leave(server, me);
    server.Send(me.uid, "leave_data", {{"status", "ok"}});
}
}

const Events events{
    {"offline", [](GameServer& server, Account& who) {
        if (!server.Get<Lobbies>().Of(who.uid).empty())
            server.clock->PlanAt(server.Now() + KEEPS_PLACE, "lobby_place", who.uid);
    }},
    {"online", [](GameServer& server, Account& who) { server.clock->Cancel("lobby_place", who.uid); }},
    {"deleted", [](GameServer& server, Account& who) { server.Get<Lobbies>().Leave(server, who); }},
};

const Deadlines deadlines{{"lobby_place", [](GameServer& server, const Json& uid) {
    if (const Account* who = server.accounts->Find(uid))
        server.Get<Lobbies>().Leave(server, *who);
}}};

const Messages messages{{"create_lobby", CreateLobby}, {"join_lobby", JoinLobby}, {"leave_lobby", LeaveLobby}};
}
