#pragma once
#include "protocol/WebSocketDataType.h"
#include <QList>

// Rewards that the player has earned and the server must still hear of: a watched video, a share. A claim goes out at once,
// and again after each sign-in until it has been answered. Scenes may change meanwhile.
class OwedClaims
{
public:
    void Owe(WebSocketDataType claim);
    void SendAll();             // the player has signed in
    void OnAnswer(WebSocketDataType type);
    void Clear() { mOwed.clear(); }

private:
    QList<WebSocketDataType> mOwed;
};
