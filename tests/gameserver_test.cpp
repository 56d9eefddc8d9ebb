/*
 * Runs the game server as a separate process and checks its exit code, its error output and how it
 * serves many connections. Program starts it through a shell and ends it with the test. Where two
 * servers have to meet, the other one lives inside the test as a GameServer object.
 */
#include "fixture/Peer.h"
#include <QProcess>
#include <QTcpSocket>
#include <QTemporaryDir>

namespace {
// The server as a program of its own. `before` are shell commands that prepare its start.
struct Program : QProcess
{
    explicit Program(const QStringList& options, const QString& before = {})
    {
        // After `sh -c` the path becomes $0 and the options "$@", so options with spaces stay
        // whole. The exec puts the server in the shell's place, so kill() hits the server itself.
        start("sh", QStringList{"-c", before + "exec \"$0\" \"$@\"", QCoreApplication::applicationDirPath() + "/gameserver"} + options);
    }
    ~Program() override
    {
        kill();
        waitForFinished();
    }
    // Waits for the end of the process first, as exitCode() means nothing before.
    int Code()
    {
        EXPECT_TRUE(Wait([this] { return state() == NotRunning; }));
        return exitCode();
    }
};
}

TEST(Gameserver, AsksForAnAddressThatLeadsGamesToIt)
{
    for (const char* address : {"localhost", "0.0.0.0", "::", "192.0.2.1"}) {
        // Port 0 lets the system choose a free port, so only the address can be the reason for the
        // refusal.
        Program program({"--port", "0", "--balancer-port", "0", "--address", address});
        EXPECT_EQ(program.Code(), 1) << address;
        EXPECT_TRUE(program.readAllStandardError().contains("--address")) << address;
    }
    GameServer server;
    server.Listen(0, 0, QHostAddress::LocalHostIPv6); // returns false on a machine without IPv6
    EXPECT_EQ(server.Host(), "[::1]");
}

TEST(Gameserver, StepsBackSilentlyOnlyIfGamesFindTheOther)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db");
    GameServer other(state);
    ASSERT_TRUE(other.Listen());
    const QStringList options{"--state", state, "--while-held", folder.filePath("games"), "--balancer-port", QString::number(other.BalancerPort())};
    // Both find the state file held by the other server. They differ only in the address, which
    // for the second isn't the one where games find that server.
    Program silent(options), lost(options + QStringList{"--address", "127.0.0.3"});
    EXPECT_EQ(silent.Code(), 0);
    EXPECT_FALSE(silent.readAllStandardError().contains("in use"));
    EXPECT_EQ(lost.Code(), 1);
    EXPECT_TRUE(lost.readAllStandardError().contains("in use"));
}

TEST(Gameserver, HasRoomForManyGamesThatStart)
{
    // The soft limit of 100 open files is below the 120 connections made here, so the server has
    // to raise it.
    Program program({"--port", "0", "--balancer-port", "0"}, "ulimit -Sn 100; ");
    ASSERT_TRUE(Wait([&] { return program.canReadLine(); }));
    // The port is the last word of the first line that the server prints.
    const QString port = QString::fromUtf8(program.readLine()).section(' ', -1).trimmed();
    std::vector<std::unique_ptr<QTcpSocket>> connections;
    for (int i = 0; i < 120; ++i) {
        connections.emplace_back(new QTcpSocket)->connectToHost(QHostAddress::LocalHost, port.toUShort());
        ASSERT_TRUE(connections.back()->waitForConnected());
    }
    QNetworkAccessManager http;
    const std::unique_ptr<QNetworkReply> config(http.get(QNetworkRequest("http://127.0.0.1:" + port + "/config")));
    ASSERT_TRUE(Wait([&] { return config->isFinished(); }));
    EXPECT_EQ(config->error(), QNetworkReply::NoError);
}
