#pragma once
#include "protocol/WebSocketDataType.h"

// A frame from the server: which message it is, and its payload as the message's class.
struct WebSocketReceivedData
{
    WebSocketDataType dataType;
    std::shared_ptr<BaseWebSocketData> data;        // null without a payload
    QString error;                                  // an error's code

    bool HasError() const { return !error.isEmpty(); }

    // Nothing when the frame is no message, or not one that the client can read. `failure` then tells why.
    static std::optional<WebSocketReceivedData> Read(std::string_view frame, QString& failure);
};
