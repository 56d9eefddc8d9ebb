/*
 * Runs one WebSocket connection at a time and turns the signals of its QWebSocket into reports.
 * Open() connects the signals and starts the heartbeat timer, and the ways out lead through End(),
 * which drops the socket and reports CLOSED. A failure goes through Fail(), which reports FAILED
 * first.
 */
#include "protocol/WebSocketClient.h"
#include "core/L.h"
#include <QWebSocket>

namespace {
constexpr int GOODBYE = 1000;       // milliseconds in which the server must confirm that the connection closes
}

WebSocketClient::WebSocketClient(Report report) : mReport(std::move(report)), mHeart(this)
{
    connect(&mHeart, &QTimer::timeout, this, &WebSocketClient::Beat);
}

WebSocketClient::~WebSocketClient()
{
    delete mSocket;     // also closes the connection
}

void WebSocketClient::Open(int connection, const QUrl& url)
{
    // Must come before mConnection changes, so that the CLOSED of the old connection still carries
    // the old number.
    End();
    mConnection = connection;
    mSocket = new QWebSocket;
    mSocket->setMaxAllowedIncomingFrameSize(LONGEST_MESSAGE);
    mSocket->setMaxAllowedIncomingMessageSize(LONGEST_MESSAGE);
    connect(mSocket, &QWebSocket::connected, this, [this] {
        L::E("WebSocket Connected", LogEnvType::ALL);
        mIsOpen = true;
        mSilentBeats = 0;
        mReport(mConnection, OPENED, nullptr);
    });
    // An open connection that the server closes is no error; one that never opened is.
    connect(mSocket, &QWebSocket::disconnected, this, [this] { mIsOpen ? End() : Fail(mSocket->errorString()); });
#if QT_VERSION < QT_VERSION_CHECK(6, 5, 0)
    const auto failed = QOverload<QAbstractSocket::SocketError>::of(&QWebSocket::error);
#else
    const auto failed = &QWebSocket::errorOccurred;
#endif
    connect(mSocket, failed, this, [this](QAbstractSocket::SocketError error) {
        // When the server closes an open connection, the disconnected signal ends it without a
        // failure.
        if (!mIsOpen || error != QAbstractSocket::RemoteHostClosedError)
            Fail(mSocket->errorString());
    });
    connect(mSocket, &QWebSocket::textFrameReceived, this, [this](const QString&, bool isLast) { OnFrame(isLast); });
    connect(mSocket, &QWebSocket::binaryFrameReceived, this, [this](const QByteArray&, bool isLast) { OnFrame(isLast); });
    connect(mSocket, &QWebSocket::textMessageReceived, this, [this](const QString& text) { Receive(text.toUtf8()); });
    connect(mSocket, &QWebSocket::binaryMessageReceived, this, &WebSocketClient::Receive);
    connect(mSocket, &QWebSocket::pong, this, [this] { mSilentBeats = 0; });
    mIsOpen = false;
    mSilentBeats = 0;
    // Starts before the connection is open, so a handshake that hangs is given up too: at 5,000 ms
    // the third beat fails it after 15 seconds.
    mHeart.start(sHeartbeat);
    mSocket->open(url);
}

void WebSocketClient::Send(const QString& text)
{
    if (mSocket)
        mSocket->sendTextMessage(text);
}

void WebSocketClient::Close()
{
    if (!mSocket || !mIsOpen)
        return End();
    // The timer now serves as the deadline: Beat() finds the socket still closing and ends it.
    mHeart.start(GOODBYE);
    mSocket->close();           // may call End() at once, so it comes last
}

void WebSocketClient::OnFrame(bool isLast)
{
    mSilentBeats = 0;
    if (!isLast)
        mReport(mConnection, PART, nullptr);
}

void WebSocketClient::Receive(const QByteArray& message)
{
    QString failure;
    const auto data = WebSocketReceivedData::Read({message.constData(), size_t(message.size())}, failure);
    if (!data)
        L::E("Socket Exception : " + failure, LogEnvType::PROD);
    else
        mReport(mConnection, MESSAGE, &*data);
}

void WebSocketClient::Fail(const QString& error)
{
    L::E("WebSocket error: " + error, LogEnvType::ALL);
    mReport(mConnection, FAILED, nullptr);
    End();
}

void WebSocketClient::End()
{
    // Emptying mSocket first makes a nested or second call return early, so CLOSED is reported
    // once.
    QWebSocket* socket = std::exchange(mSocket, nullptr);
    if (!socket)
        return;
    mHeart.stop();
    L::E("WebSocket disconnected: " + QString::number(socket->closeCode()), LogEnvType::ALL);
    // abort() can emit disconnected, which must not reach this object again.
    socket->disconnect(this);
    socket->abort();
    // End() may run inside a signal of this very socket, so the socket can't be deleted at once.
    socket->deleteLater();
    mReport(mConnection, CLOSED, nullptr);
}

void WebSocketClient::Beat()
{
    if (mSocket->state() == QAbstractSocket::ClosingState)
        End();
    else if (++mSilentBeats > 2)
        Fail("no sign of life");
    else if (mIsOpen)
        mSocket->ping();
}
