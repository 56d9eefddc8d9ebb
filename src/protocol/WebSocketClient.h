#pragma once
#include "protocol/WebSocketReceivedData.h"
#include <QTimer>
#include <QUrl>

class QWebSocket;

// The socket itself, on a thread of its own, where messages are also parsed. It has one connection at a time. Each ends with one CLOSED
// event, which comes before all events of the next connection.
class WebSocketClient : public QObject
{
public:
    enum Event { OPENED, FAILED, CLOSED, MESSAGE, PART };      // PART: a frame has come, but not yet the last one of its message
    // Called on the socket's thread. Only a message brings data.
    using Report = std::function<void(int connection, Event event, const WebSocketReceivedData* data)>;

    explicit WebSocketClient(Report report);
    ~WebSocketClient() override;

    void Open(int connection, const QUrl& url);
    void Send(const QString& text);
    void Close();

    // Milliseconds between two pings. A lost network reports no error: the connection is given up when nothing has come for three such times.
    inline static int sHeartbeat = 5'000;
    inline static constexpr quint64 LONGEST_MESSAGE = 8 * 1024 * 1024;

private:
    void OnFrame(bool isLast);
    void Receive(const QByteArray& message);
    void Fail(const QString& error);
    void End();
    void Beat();

    Report mReport;
    QWebSocket* mSocket = nullptr;
    int mConnection = 0;
    bool mIsOpen = false;
    QTimer mHeart;
    int mSilentBeats = 0;
};
