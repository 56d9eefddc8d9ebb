// Lets players block and report each other.
#include "Blocks.h"
#include "Accounts.h"
#include "GameServer.h"
#include "Messages.h"

namespace server {
// Looks only at the list of `who`, so the answer has a direction: one player can have blocked the
// other without being blocked by him.
bool HasBlocked(const Account& who, const std::string& uid)
{
    const Json& blocked = who.profile["blockeds"];
    return std::find(blocked.begin(), blocked.end(), uid) != blocked.end();
}

namespace {
// A type of its own, because server.Get<Reports>() asks for the table by type.
struct Reports : Table<Json>
{
    explicit Reports(GameServer& server) : Table(*server.store, "reports") {}
};

// Takes the uid out in either case, so blocking a player twice leaves one entry, now at the front,
// and unblocking one who isn't blocked still succeeds.
void SetBlocked(GameServer& server, Account& me, const std::string& uid, bool isBlocked)
{
    if (!server.accounts->Find(uid) || uid == me.uid)
        throw Refusal{"user_not_found"};
    Json& blocked = me.profile["blockeds"];
    blocked.erase(std::remove(blocked.begin(), blocked.end(), uid), blocked.end());
    if (isBlocked)
        blocked.insert(blocked.begin(), uid);
    server.Send(me.uid, isBlocked ? "user_blocked" : "user_unblocked", {{"status", isBlocked ? "blocked" : "unblocked"}, {"uid", uid}});
}

void Report(GameServer& server, Account& me, const Json& data)
{
    const std::string uid = Text(data, "reported_id");
    if (!server.accounts->Find(uid))
        throw Refusal{"user_not_found"};
    // The key is made of both uids, the reporter's first, so a second report on the same player
    // has the same key.
    server.Get<Reports>().Add(me.uid + ' ' + uid, {{"reason", Text(data, "report_type")}, {"at", server.Now()}});
    server.Send(me.uid, "user_reported", {{"status", "ok"}, {"uid", uid}});
}
}

const Messages messages{
    {"block_user", [](GameServer& server, Account& me, const Json& data) { SetBlocked(server, me, Text(data, "uid"), true); }},
    {"unblock_user", [](GameServer& server, Account& me, const Json& data) { SetBlocked(server, me, Text(data, "uid"), false); }},
    {"report_user", Report},
};
}
