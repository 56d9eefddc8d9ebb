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

    // Does nothing while a connection is being opened. A connection that is still open is closed first; all that listeners still hear of
    // it is OnWebSocketDisconnect.
    void Connect();
    void Disconnect();
    bool IsConnected() const { return mState == OPEN; }
    bool IsClosed() const { return mState == CLOSED; }      // false also while a connection is being opened or closed

    bool IsAnswerAwaited() const { return mIsAnswerAwaited; }       // nothing has been heard since the last request

    double GetLastPart() const { return mLastPart; }                // when a part of a long message last came, in the time of Frame::Time()

    // Does nothing while there is no connection.
    void Send(const BaseWebSocketData& data);
    void Send(WebSocketDataType type);              // a message without payload

    // Tells a message to all listeners but `except`, as if the server had sent it.
    void Tell(WebSocketDataType type, const std::shared_ptr<BaseWebSocketData>& data, const WebSocketListener* except);

private:
    friend class BaseManager<WebSocketManager>;
    WebSocketManager();
    void Send(WebSocketDataType type, const QString& payload);
    void Deliver(int connection, WebSocketClient::Event event, const WebSocketReceivedData& received);

    enum { CLOSED, CONNECTING, OPEN, CLOSING } mState = CLOSED;
    int mConnection = 0;                            // the number of the newest connection
    bool mIsAnswerAwaited = false;
    double mLastPart = -1'000;
    ListenerList<WebSocketListener> mListeners;
    QThread mThread;
    WebSocketClient* mClient;
};
