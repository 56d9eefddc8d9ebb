#pragma once
#include <QString>
#include <memory>

enum class WebSocketDataType;
struct BaseWebSocketData;

// What the socket client tells, on the main thread. `data` is null for a message without payload; a listener may keep it.
class WebSocketListener
{
public:
    virtual ~WebSocketListener() = default;
    virtual void OnWebSocketConnect() {}
    virtual void OnWebSocketDisconnect() {}
    virtual void OnWebSocketError() {}
    virtual void OnWebSocketDataReceive(WebSocketDataType /*dataType*/, const std::shared_ptr<BaseWebSocketData>& /*data*/) {}
    // `dataType` is the reply that the error comes in place of or, where the message table knows no single one, the request.
    virtual void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& /*data*/, WebSocketDataType /*dataType*/, const QString& /*error*/) {}
};
