#include "fixture/Peer.h"
#include <QProcess>
#include <QTcpSocket>

namespace {
// The program itself, as somebody starts it. `before` is for the shell.
struct Program : QProcess
{
    explicit Program(const QStringList& options, const QString& before = {})
    {
        start("sh", QStringList{"-c", before + "exec \"$0\" \"$@\"", QCoreApplication::applicationDirPath() + "/gameserver"} + options);
    }
    ~Program() override
    {
        kill();
        waitForFinished();
    }
};
}

TEST(Gameserver, HasRoomForManyGamesThatStart)
{
    Program program({"--port", "0", "--balancer-port", "0"}, "ulimit -Sn 100; ");
    ASSERT_TRUE(Wait([&] { return program.canReadLine(); }));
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
