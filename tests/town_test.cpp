#include "Accounts.h"
#include "Clock.h"
#include "Connections.h"
#include "fixture/Peer.h"
#include <QTemporaryDir>

namespace {
std::vector<std::pair<std::string, double>> rung; // what, and when the clock said it was
const server::Deadlines deadlines{{"ring", [](GameServer& server, const json& about) {
    rung.emplace_back(about, server.Now());
    if (about == "every hour")
        server.clock->PlanAt(server.Now() + 3600, "ring", about);
}}};

// As it is found after a kill: nothing has been closed.
QString Copy(const QTemporaryDir& folder, const QString& state)
{
    const QString copy = folder.filePath("killed.db");
    for (const char* part : {"", "-wal"})
        EXPECT_TRUE(QFile::copy(state + part, copy + part));
    return copy;
}
}

TEST(Town, EverythingOutlastsAKill)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db");
    GameServer server(state);
    ASSERT_TRUE(server.Listen());
    EXPECT_FALSE(GameServer(state).Listen());           // one town, one server
    Peer ann(server);
    ann.SignUp("Ann");
    EXPECT_EQ(ann.Ask("claim_share_reward", nullptr, "share_reward_claimed")["amount"], 50);
    ann.SignIn();

    GameServer next(Copy(folder, state));
    ASSERT_TRUE(next.Listen());
    const server::Account* known = next.accounts->Find(ann.account["uid"]);
    ASSERT_TRUE(known);
    EXPECT_EQ(known->token, ann.account["token"]);
    EXPECT_EQ(known->profile["coin"], 550);
    EXPECT_EQ(next.accounts->FindByDevice("Ann"), known);
}

TEST(Town, ADamagedStateIsKeptAside)
{
    QTemporaryDir folder;
    QFile state(folder.filePath("town.db"));
    ASSERT_TRUE(state.open(QIODevice::WriteOnly) && state.write(QByteArray(5000, 'x')));
    state.close();
    EXPECT_TRUE(GameServer(state.fileName()).Listen());
    EXPECT_TRUE(QFile::exists(state.fileName() + ".damaged"));
}

TEST(Town, WhatFellDueWhileTheServerWasOffHappensInItsOrder)
{
    QTemporaryDir folder;
    rung.clear();
    double start;
    {
        GameServer server(folder.filePath("town.db"));
        ASSERT_TRUE(server.Listen());
        start = server.Now();
        server.clock->PlanAt(start + 9000, "ring", "once");
        server.clock->PlanAt(start + 3600, "ring", "every hour");
        server.clock->PlanAt(start + 60, "ring", "never");
        server.clock->Cancel("ring", "never");
        server.clock->PlanAt(start + 20000, "ring", "later");
        server.clock->CatchUp();
        EXPECT_TRUE(rung.empty());
        server.levers.clockShift = 4000;
        server.clock->CatchUp();
        ASSERT_EQ(rung.size(), 1u);
    }
    GameServer server(folder.filePath("town.db"));
    EXPECT_EQ(server.levers.clockShift, 4000);
    server.levers.clockShift = 11000;
    ASSERT_TRUE(server.Listen());
    const std::vector<std::pair<std::string, double>> expected{
        {"every hour", start + 3600}, {"every hour", start + 7200}, {"once", start + 9000}, {"every hour", start + 10800}};
    EXPECT_EQ(rung, expected);
}

TEST(Town, WhatIsSaidToSomebodyWhoIsAwayWaitsFiveMinutes)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    ann.SignUp("Ann");
    const std::string uid = ann.account["uid"];
    const auto leave = [&] {
        ann.socket.close();
        ASSERT_TRUE(Wait([&] { return !server.connections->IsOnline(uid); }));
        ann.heard.clear();
    };

    leave();
    server.Send(uid, "friend_deleted", {{"uid", "old"}});
    server.levers.clockShift = 200;
    server.Send(uid, "friend_deleted", {{"uid", "new"}});
    server.SendStep(uid, "next_state", {{"id", "m"}});
    server.levers.clockShift = 400;
    ann.Connect();
    ann.Say("login", {{"uid", uid}, {"token", ann.account["token"]}});
    ann.Say("get_qod");
    EXPECT_TRUE(Wait([&] { return !ann.heard.isEmpty() && ann.heard.last()["n"] == "get_qod"; }));
    ASSERT_EQ(ann.heard.size(), 3);
    EXPECT_EQ(ann.heard[0]["n"], "login_info");
    EXPECT_EQ(ann.heard[1]["d"]["uid"], "new");
}
