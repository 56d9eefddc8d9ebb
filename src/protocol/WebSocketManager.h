#pragma once
#include "core/BaseManager.h"
#include "engine/ListenerList.h"
#include "protocol/WebSocketClient.h"
#include "protocol/WebSocketListener.h"
#include <QThread>

// The one connection to the game server. Listeners hear everything on the main thread, in the order in which it happened.
// It never connects again by itself.
class WebSocketManager : public QObject, public BaseManager<WebSocketManager>
{
    Q_OBJECT

public:
    ~WebSocketManager() override;

    void AddListener(WebSocketListener* listener) { mListeners.Add(listener); }
    void RemoveListener(WebSocketListener* listener) { mListeners.Remove(listener); }

    // Without effect while a connection is being opened. One that is still there is closed first, and nothing more is heard of it.
    void Connect();
    void Disconnect();
    bool IsConnected() const { return mState == OPEN; }
    bool IsClosed() const { return mState == CLOSED; }      // not while one is being opened or closed

    bool IsAnswerAwaited() const { return mIsAnswerAwaited; }       // nothing has been heard since the last request

    double GetLastPart() const { return mLastPart; }                // when a part of a long message came, in the time of the frames

    // Dropped without a word while not connected.
    void Send(const BaseWebSocketData& data);
    void Send(WebSocketDataType type);              // a message without payload

    // What is said in the server's place, to all but one.
    void Tell(WebSocketDataType type, const std::shared_ptr<BaseWebSocketData>& data, const WebSocketListener* except);

private:
    friend class BaseManager<WebSocketManager>;
    WebSocketManager();
    void Send(WebSocketDataType type, const QString& payload);
    void Deliver(int connection, WebSocketClient::Event event, const WebSocketReceivedData& received);

    enum { CLOSED, CONNECTING, OPEN, CLOSING } mState = CLOSED;
    int mConnection = 0;                            // the number of the newest
    bool mIsAnswerAwaited = false;
    double mLastPart = -1'000;
    ListenerList<WebSocketListener> mListeners;
    QThread mThread;
    WebSocketClient* mClient;
};
