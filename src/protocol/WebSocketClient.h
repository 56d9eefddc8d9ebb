#pragma once
#include "protocol/WebSocketReceivedData.h"
#include <QTimer>
#include <QUrl>

class QWebSocket;

// The socket itself, on a thread of its own: frames are read there too. One connection at a time; each ends with one CLOSED,
// which comes before anything of the next one.
class WebSocketClient : public QObject
{
public:
    enum Event { OPENED, FAILED, CLOSED, MESSAGE, PART };      // a part is a frame with which its message does not end yet
    // Called on the socket's thread. Only a message brings data.
    using Report = std::function<void(int connection, Event event, const WebSocketReceivedData* data)>;

    explicit WebSocketClient(Report report);
    ~WebSocketClient() override;

    void Open(int connection, const QUrl& url);
    void Send(const QString& text);
    void Close();

    // A dead network says nothing. The server is asked for a sign of life this often, and given up after three silent times.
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
