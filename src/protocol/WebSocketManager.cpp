#include "protocol/WebSocketManager.h"
#include "core/L.h"
#include "engine/Frame.h"
#include "engine/MainThread.h"
#include "protocol/ProjectSettings.h"
#include <QCoreApplication>

WebSocketManager::WebSocketManager()
{
    mClient = new WebSocketClient([guard = QPointer(this)](int connection, WebSocketClient::Event event, const WebSocketReceivedData* received) {
        MainThread::Post([=, data = received ? *received : WebSocketReceivedData{}] {
            if (guard)
                guard->Deliver(connection, event, data);
        });
    });
    mClient->moveToThread(&mThread);
    connect(&mThread, &QThread::finished, mClient, &QObject::deleteLater);
    mThread.setObjectName("WebSocket");
    mThread.start();
    qAddPostRoutine([] { WebSocketManager::Destroy(); });      // a thread must not outlive the program's objects
}

WebSocketManager::~WebSocketManager()
{
    mThread.quit();
    mThread.wait();
}

void WebSocketManager::Connect()
{
    const QString url = ProjectSettings::GetWebSocketUrl();
    if (url.isEmpty()) {
        L::E("WEBSOCKET URL EMPTY", LogEnvType::ALL);
        return;
    }
    if (mState == CONNECTING)
        return;
    mState = CONNECTING;
    QMetaObject::invokeMethod(mClient, [client = mClient, connection = ++mConnection, url] { client->Open(connection, QUrl(url)); });
}

void WebSocketManager::Disconnect()
{
    L::E("WebSocketManager", "Disconnect From Socket", LogEnvType::DEV);
    if (mState == CLOSED || mState == CLOSING)
        return;
    mState = CLOSING;
    QMetaObject::invokeMethod(mClient, &WebSocketClient::Close);
}

void WebSocketManager::Send(const BaseWebSocketData& data)
{
    if (!IsConnected())
        return;
    const WebSocketDataType type = WebSocketDataTypes::ValueOfRequest(data);
    if (type != WebSocketDataType::UNDEFINED)
        Send(type, data.ToJson());
}

void WebSocketManager::Send(WebSocketDataType type)
{
    if (IsConnected())
        Send(type, "null");
}

void WebSocketManager::Send(WebSocketDataType type, const QString& payload)
{
    const QString name = WebSocketDataTypes::GetTypeString(type);
    mIsAnswerAwaited = true;
    L::E("Socket Data Send: " + name, LogEnvType::PROD);
    QMetaObject::invokeMethod(mClient, [client = mClient, text = "{\"d\":" + payload + ",\"n\":\"" + name + "\"}"] { client->Send(text); });
}

void WebSocketManager::Tell(WebSocketDataType type, const std::shared_ptr<BaseWebSocketData>& data, const WebSocketListener* except)
{
    mListeners.ForEach([&](WebSocketListener* listener) {
        if (listener != except)
            listener->OnWebSocketDataReceive(type, data);
    });
}

void WebSocketManager::Deliver(int connection, WebSocketClient::Event event, const WebSocketReceivedData& received)
{
    const bool isCurrent = connection == mConnection;
    if (!isCurrent && event != WebSocketClient::CLOSED)
        return;
    switch (event) {
    case WebSocketClient::OPENED:
        if (mState != CONNECTING)
            return;
        mState = OPEN;
        mListeners.ForEach([](WebSocketListener* listener) { listener->OnWebSocketConnect(); });
        break;
    case WebSocketClient::FAILED:
        mListeners.ForEach([](WebSocketListener* listener) { listener->OnWebSocketError(); });
        break;
    case WebSocketClient::CLOSED:
        if (isCurrent)
            mState = CLOSED;
        mListeners.ForEach([](WebSocketListener* listener) { listener->OnWebSocketDisconnect(); });
        break;
    case WebSocketClient::PART:
        mLastPart = Frame::Time();
        break;
    case WebSocketClient::MESSAGE:
        mIsAnswerAwaited = false;
        L::E("Socket Data Received = " + WebSocketDataTypes::GetTypeString(received.dataType) + ' ' + received.error, LogEnvType::PROD);
        mListeners.ForEach([&](WebSocketListener* listener) {
            if (received.HasError())
                listener->OnWebSocketErrorDataReceived(received.data, received.dataType, received.error);
            else
                listener->OnWebSocketDataReceive(received.dataType, received.data);
        });
        break;
    }
}

#include "moc_WebSocketManager.cpp"
