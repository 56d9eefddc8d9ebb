#pragma once
#include "protocol/WebSocketDataType.h"
#include <QList>

// Rewards that the player has earned and the server must still hear of: a watched video, a share. A claim goes out at once,
// or after the next sign-in when the connection is down, and it goes out once. Scenes may change meanwhile.
class OwedClaims
{
public:
    void Owe(WebSocketDataType claim);
    void SendAll();             // when the player is signed in
    void Clear() { mOwed.clear(); }

private:
    QList<WebSocketDataType> mOwed;
};
