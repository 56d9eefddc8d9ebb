/*
 * Tests the connection to the server over real sockets on this machine, from single frames up to a
 * whole match. A peer listens on a free port and writes its address into ProjectSettings, so it
 * must exist before anything connects. The socket's events reach listeners on the main thread only
 * when posted work is run, which Wait does while it polls a condition. Wait spends real time,
 * whereas Run in the SlowLineTest cases moves the game's clock. The manager, the address and the
 * heartbeat are shared by all tests, so each teardown resets what its tests changed.
 */
#include "engine/Device.h"
#include "engine/Frame.h"
#include "engine/MainThread.h"
#include "fixture/GameTest.h"
#include "fixture/LocalServer.h"
#include "fixture/WirePlayer.h"
#include "protocol/FriendMessages.h"
#include "protocol/GuardedCalls.h"
#include "protocol/ProjectSettings.h"
#include "protocol/WebSocketManager.h"
#include <QCryptographicHash>
#include <QSemaphore>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTemporaryDir>
#include <QTest>
#include <QWebSocket>
#include <QWebSocketServer>
#include <ctime>
#include <gtest/gtest.h>

namespace {
// Waits in real time for what the socket's thread and the server do.
bool Wait(const std::function<bool()>& until)
{
    // Handles Qt's events and the posted work between two looks at the condition. It gives up
    // after 60 seconds and returns false, so callers have to check the result.
    return QTest::qWaitFor([&] {
        MainThread::RunPosted();
        return until();
    }, 60'000);
}

struct WireTest : testing::Test
{
    void SetUp() override { Device::SetDataFolder(folder.path()); }
    void TearDown() override
    {
        // The connection goes first, while the address it was opened with is still set.
        WebSocketManager::Destroy(false);
        ProjectSettings::SetApiUrlAndPort({}, {});
        WebSocketClient::sHeartbeat = heartbeat;
    }
    QTemporaryDir folder;
    // Read when the fixture is built, before a test can shorten it, so that TearDown can put it
    // back for the next test.
    const int heartbeat = WebSocketClient::sHeartbeat;
};

// A server that only listens. The test itself sends through `sockets`, of which the last is the newest.
struct Peer : QWebSocketServer
{
    QList<QWebSocket*> sockets;
    QStringList heard;

    Peer() : QWebSocketServer({}, NonSecureMode)
    {
        // No port is given, so the system picks a free one, and tests can't collide with another
        // program. The next line passes it on.
        listen(QHostAddress::LocalHost);
        ProjectSettings::SetApiUrlAndPort("127.0.0.1", QString::number(serverPort()));
        connect(this, &QWebSocketServer::newConnection, this, [this] {
            sockets.append(nextPendingConnection());
            connect(sockets.last(), &QWebSocket::textMessageReceived, this, [this](const QString& text) { heard.append(text); });
        });
    }
};

// Accepts a connection, but answers the handshake only if `isPolite`. After it the test sends a message piece by piece.
struct RawPeer : QTcpServer
{
    QTcpSocket* socket = nullptr;
    int heard = 0;              // frames since the handshake

    explicit RawPeer(bool isPolite = true)
    {
        listen(QHostAddress::LocalHost);
        ProjectSettings::SetApiUrlAndPort("127.0.0.1", QString::number(serverPort()));
        connect(this, &QTcpServer::newConnection, this, [this, isPolite] {
            socket = nextPendingConnection();
            connect(socket, &QTcpSocket::readyRead, this, [this, isPolite] {
                const QString request = socket->readAll();
                // A WebSocket client accepts the handshake only if the answer holds its own key
                // joined with this fixed text, hashed with SHA-1 and written in Base64.
                const QString key = request.section("Sec-WebSocket-Key: ", 1).section("\r\n", 0, 0) + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11";
                // The first request is the handshake and isn't counted, answered or not. What
                // comes later is counted without being read, since a client masks its frames.
                if (!request.contains("Upgrade"))
                    ++heard;
                else if (isPolite)
                    socket->write("HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: "
                        + QCryptographicHash::hash(key.toUtf8(), QCryptographicHash::Sha1).toBase64() + "\r\n\r\n");
            });
        });
    }

    // The first byte of a frame: 0x01 begins a text that goes on, 0x00 continues it, and 0x80
    // continues and ends it.
    enum Place { FIRST = 0x01, MIDDLE = 0x00, LAST = 0x80 };
    // Writes the length into a single byte, so a piece may have at most 125 bytes; larger values
    // there have another meaning. Say(FIRST, "{") sends the bytes 01 01 7B.
    void Say(Place place, const QByteArray& piece) { socket->write(QByteArray().append(char(place)).append(char(piece.size())) + piece); }
};

// Writes down what it hears, in one line.
struct Ear : WebSocketListener
{
    QString log;

    Ear() { WebSocketManager::Instance()->AddListener(this); }
    void OnWebSocketConnect() override { log += "open "; }
    void OnWebSocketDisconnect() override { log += "close "; }
    void OnWebSocketError() override { log += "error "; }
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>&) override
    {
        log += WebSocketDataTypes::GetTypeString(dataType) + ' ';
    }
    // Compares only the end of the log. A text that spans several events therefore also proves
    // that nothing else came between them.
    bool Hears(const QString& text)
    {
        const bool isHeard = Wait([&] { return log.endsWith(text); });
        EXPECT_TRUE(isHeard) << qPrintable(log);
        return isHeard;
    }
};
}

TEST_F(WireTest, AMatchIsPlayedToItsEnd)
{
    LocalServer server;
    // Shortens each phase to 0.3 seconds, since this match runs in real time.
    server.levers.searchTime = server.levers.playTime = server.levers.boostTime = 0.3;
    server.levers.questions = 3;
    WirePlayer player("Ayşe");
    // A failure ends the wait too, so that its text is reported at once and not after a minute.
    EXPECT_TRUE(Wait([&] { return player.result || !player.failure.isEmpty(); }));
    EXPECT_EQ(player.failure, "");
    ASSERT_TRUE(player.profile && player.result);
    EXPECT_EQ(player.profile->user.nickname, "Ayşe");
    EXPECT_EQ(player.result->players.size(), 5);
    EXPECT_EQ(player.answered, 3);
    EXPECT_EQ(player.boostersUsed, 1);
}

TEST_F(WireTest, EachConnectionOpensAndClosesOnce)
{
    Peer peer;
    Ear ear;
    WebSocketManager* manager = WebSocketManager::Instance();
    manager->Connect();
    manager->Connect();
    // The opening is reported through posted work, and none has run since Connect, so this holds
    // even if the server has answered already.
    EXPECT_FALSE(manager->IsConnected());
    ear.Hears("open ");
    EXPECT_TRUE(manager->IsConnected());
    manager->Send(WebSocketDataType::GET_PROFILE_REQUEST);
    manager->Send(FindMatchRequest());
    EXPECT_TRUE(Wait([&] { return peer.heard.size() == 2; }));
    EXPECT_EQ(peer.heard, QStringList({R"({"d":null,"n":"my_profile"})", R"({"d":{},"n":"find_match"})"}));

    // A damaged message harms neither the connection nor the next one.
    peer.sockets.last()->sendTextMessage("{\"n\":\"find_match\",\"d\":[]}");
    peer.sockets.last()->sendTextMessage("{\"n\":\"find_match\"");
    peer.sockets.last()->sendBinaryMessage("\xFF\xFE");
    peer.sockets.last()->sendTextMessage("{\"n\":\"find_match\"}");
    ear.Hears("open find_match ");

    // What a replaced connection still says is not heard, but its end is.
    QWebSocket* old = peer.sockets.last();
    // The old socket is still open on the server's side, so it can speak after it has been
    // replaced. Its message must not show up in the log between close and open.
    manager->Connect();
    old->sendTextMessage("{\"n\":\"maintenance\"}");
    ear.Hears("open find_match close open ");
    EXPECT_TRUE(Wait([&] { return old->state() == QAbstractSocket::UnconnectedState; }));

    // The game goes to the background and comes back before the server has closed its side.
    manager->Disconnect();
    EXPECT_FALSE(manager->IsConnected());
    manager->Connect();
    ear.Hears("open find_match close open close open ");

    peer.sockets.last()->close();
    ear.Hears("close open close ");
    EXPECT_FALSE(manager->IsConnected());
    manager->Disconnect();
    manager->Connect();
    manager->Disconnect();
    // The three calls add a single close. The connection had already ended before the first
    // Disconnect, and the last one calls off an attempt that never opened.
    ear.Hears("close open close close ");
    // One for the first two calls of Connect together, one for the replacement and one for the
    // return from the background. The last attempt never gets here.
    EXPECT_EQ(peer.sockets.size(), 3);
}

TEST_F(WireTest, ALostServerIsNoticed)
{
    Ear ear;
    WebSocketManager* manager = WebSocketManager::Instance();
    manager->Connect();                                 // to nowhere: no address is known
    {
        // The peer lives only in this block. Its address stays in the settings afterwards, so the
        // next Connect finds a port where nobody answers.
        Peer peer;
        manager->Connect();
        ear.Hears("open ");
        // Drops the connection without the closing handshake, which is heard as a close but not as
        // an error.
        peer.sockets.last()->abort();
        ear.Hears("open close ");
    }
    manager->Connect();                                 // nobody listens there any more
    ear.Hears("close error close ");

    // A server accepts the connection but says nothing, first before and then after the handshake.
    WebSocketClient::sHeartbeat = 50;
    for (const bool isPolite : {false, true}) {
        const RawPeer mute(isPolite);
        // The log already ends with "error close " from the step before, so without this the first
        // wait would succeed at once.
        ear.log.clear();
        manager->Connect();
        ear.Hears(isPolite ? "open error close " : "error close ");
    }
}

// On a slow line a pong comes only after the long message that is under way.
TEST_F(WireTest, EachPieceOfAMessageIsASignOfLife)
{
    RawPeer peer;
    WebSocketClient::sHeartbeat = 100;
    QList<WebSocketClient::Event> heard;
    // On this thread, so that a busy machine holds up both sides.
    WebSocketClient client([&](int, WebSocketClient::Event event, const WebSocketReceivedData*) { heard.append(event); });
    client.Open(1, ProjectSettings::GetWebSocketUrl());
    const QByteArrayList pieces{"{", "\"n\"", ":", "\"main", "tenance\"", "}"};
    for (int i = 0; i < pieces.size(); ++i) {
        // Piece number i is sent only after the client has sent more than i frames, so at least
        // one more heartbeat lies between two pieces. The third piece waits for three frames. If
        // the client gives up, its CLOSED ends the wait early and the list below doesn't match.
        ASSERT_TRUE(Wait([&] { return peer.heard > i || heard.contains(WebSocketClient::CLOSED); }));
        peer.Say(i == 0 ? RawPeer::FIRST : i < pieces.size() - 1 ? RawPeer::MIDDLE : RawPeer::LAST, pieces[i]);
    }
    using enum WebSocketClient::Event;
    EXPECT_TRUE(Wait([&] { return heard.last() == CLOSED; })) << "after the message the peer is silent";
    // Six pieces were sent: the first five are each reported as a part, and the sixth completes
    // the message. Then silence counts as a failure.
    EXPECT_EQ(heard, QList({OPENED, PART, PART, PART, PART, PART, MESSAGE, FAILED, CLOSED}));
}

// 10,000 messages and one of a megabyte, sent as fast as possible and in frames as short as the server's.
TEST_F(WireTest, AFloodLeavesTimeToDraw)
{
    constexpr int COUNT = 10'000;
    const QString small = R"({"r":"","n":"answered","d":{"uid":"5f1c2a9b7d3e","answer":1,"rem_time":7}})";
    const QString chat = R"({"id":1,"from_id":"5f1c2a9b7d3e","body":"Merhaba, nas\u0131ls\u0131n?"},)";
    // Repeats the entry as often as fits into a million characters. The last comma is cut off,
    // since JSON allows none before the closing bracket.
    const QString large = R"({"n":"session_msgs","d":{"msgs":[)" + chat.repeated(1'000'000 / chat.size()).chopped(1) + "]}}";

    QSemaphore isListening;
    // The server works on a thread of its own, so that its sending doesn't count as time of the
    // main thread. The peer is created there because its sockets have to live on the thread that
    // uses them.
    const std::unique_ptr<QThread> crowd(QThread::create([&] {
        Peer peer;
        // Runs after the slot that Peer connected in its constructor, as Qt calls slots in the
        // order of connection. The new socket is thus already the last in the list.
        QObject::connect(&peer, &QWebSocketServer::newConnection, &peer, [&] {
            peer.sockets.last()->setOutgoingFrameSize(1023);
            peer.sockets.last()->sendTextMessage(large);
            for (int i = 0; i < COUNT; ++i)
                peer.sockets.last()->sendTextMessage(small);
        });
        isListening.release();
        QEventLoop().exec();
    }));
    crowd->start();
    // Blocks until the peer has set its address; an earlier Connect would have no server to go to.
    isListening.acquire();

    struct Counter : WebSocketListener
    {
        int count = 0;
        void OnWebSocketDataReceive(WebSocketDataType, const std::shared_ptr<BaseWebSocketData>&) override { ++count; }
    };
    // Ten listeners, as if many screens were interested: each message is delivered to each of
    // them, and that cost is part of the measurement.
    std::array<Counter, 10> screens;
    for (Counter& screen : screens)
        WebSocketManager::Instance()->AddListener(&screen);
    WebSocketManager::Instance()->Connect();

    const auto now = [] {
        timespec time{};
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);      // processor time of this thread, however busy the machine is
        // Milliseconds from both parts: 2 seconds and 5,000,000 nanoseconds make 2005.
        return time.tv_sec * 1000 + time.tv_nsec / 1e6;
    };
    double longest = 0, sum = 0;
    EXPECT_TRUE(QTest::qWaitFor([&] {
        const double start = now();
        MainThread::RunPosted();
        longest = std::max(longest, now() - start);
        sum += now() - start;
        // The small messages and the large one, 10,001 in all. The last listener added is the one
        // looked at.
        return screens.back().count == COUNT + 1;
    }, 60'000));
    printf("10,001 messages took the main thread %.1f ms, %.1f ms of them at once\n", sum, longest);
    // At 60 frames a second a frame has about 16.7 milliseconds, so no single run of the posted
    // work may use up a whole one.
    EXPECT_LT(longest, 16);
    crowd->quit();
    crowd->wait();
}

class SlowLineTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        // Has to come before Connect, since the peer's constructor sets the address.
        peer.emplace();
        socket = WebSocketManager::Instance();
        socket->Connect();
        ASSERT_TRUE(Wait([this] { return socket->IsConnected(); }));
    }
    void TearDown() override
    {
        // The client is gone before the peer it talks to, and the address is cleared before
        // another test can use it.
        WebSocketManager::Destroy(false);
        ProjectSettings::SetApiUrlAndPort({}, {});
        peer.reset();
        GameTest::TearDown();
    }
    std::optional<RawPeer> peer;
    WebSocketManager* socket = nullptr;
};

TEST_F(SlowLineTest, NothingIsAskedAgainWhileALongAnswerArrives)
{
    QObject owner;
    GuardedCalls calls(&owner, [] {});
    calls.Ask<GetFriendsResponse>(WebSocketDataType::GET_FRIENDS_REQUEST, WebSocketDataType::GET_FRIENDS_RESPONSE, {});
    ASSERT_TRUE(Wait([&] { return peer->heard == 1; }));
    // Three pieces nine seconds apart, none of them the last, so the message stays unfinished.
    // With the nine seconds that follow, the request is 36 seconds old and still must not be
    // repeated.
    for (const auto place : {RawPeer::FIRST, RawPeer::MIDDLE, RawPeer::MIDDLE}) {
        Run(9);
        peer->Say(place, " ");
        // The clock stands still during Wait, so equality means that this piece has been noted.
        // Going on earlier would let the next nine seconds pass without it.
        ASSERT_TRUE(Wait([&] { return socket->GetLastPart() == Frame::Time(); }));
    }
    Run(9);
    // Serves as a marker: requests travel in order, so a repeated one would have arrived before it
    // and the count would be 3.
    socket->Send(WebSocketDataType::GET_PROFILE_REQUEST);
    ASSERT_TRUE(Wait([&] { return peer->heard > 1; }));
    EXPECT_EQ(peer->heard, 2) << "the first request was not repeated before";
    // Now twelve seconds have passed since the last piece, and the repetition is due.
    Run(3);
    EXPECT_TRUE(Wait([&] { return peer->heard == 3; })) << "after some silence the first request is repeated";
}

TEST_F(SlowLineTest, ALostAnswerIsMissedThoughOthersKeepComing)
{
    QObject owner;
    bool isGivenUp = false;
    GuardedCalls calls(&owner, [&] { isGivenUp = true; });
    calls.Ask<GetFriendsResponse>(WebSocketDataType::GET_FRIENDS_REQUEST, WebSocketDataType::GET_FRIENDS_RESPONSE, {});
    // At most 30 rounds of nine seconds, 270 seconds of game time. The line is never silent for
    // longer, so parts alone must not keep the request waiting for ever.
    for (int i = 0; i < 30 && !isGivenUp; ++i) {
        peer->Say(i == 0 ? RawPeer::FIRST : RawPeer::MIDDLE, " ");
        ASSERT_TRUE(Wait([&] { return socket->GetLastPart() == Frame::Time(); }));
        Run(9);
    }
    EXPECT_TRUE(isGivenUp);
}
