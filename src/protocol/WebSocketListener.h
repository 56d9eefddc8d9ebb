#pragma once
#include <QString>
#include <memory>

enum class WebSocketDataType;
struct BaseWebSocketData;

// Hears what happens on the web socket, always on the main thread. `data` is null for a message without payload; a listener may keep it.
class WebSocketListener
{
public:
    virtual ~WebSocketListener() = default;
    virtual void OnWebSocketConnect() {}
    virtual void OnWebSocketDisconnect() {}
    virtual void OnWebSocketError() {}
    virtual void OnWebSocketDataReceive(WebSocketDataType /*dataType*/, const std::shared_ptr<BaseWebSocketData>& /*data*/) {}
    // The error comes in place of a reply: `dataType` is that reply or, if WebSocketDataType.cpp names no single one, the request.
    virtual void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& /*data*/, WebSocketDataType /*dataType*/, const QString& /*error*/) {}
};
