#pragma once
#include "protocol/WebSocketDataType.h"
#include <QList>
#include <memory>

struct BaseWebSocketData;

// Rewards that the player has earned and the server must still hear of: a watched video, a share. A claim goes out at once,
// and again after each sign-in until it has been answered. Scenes may change meanwhile.
class OwedClaims
{
public:
    void Owe(WebSocketDataType claim) { Owe(Claim{claim, nullptr}); }
    void Owe(const std::shared_ptr<BaseWebSocketData>& claim);      // one with content
    void SendAll();             // the player has signed in
    void OnAnswer(WebSocketDataType type);
    void Clear() { mOwed.clear(); }

private:
    struct Claim
    {
        WebSocketDataType type;
        std::shared_ptr<BaseWebSocketData> content;
        void Send() const;
    };
    void Owe(const Claim& claim);

    QList<Claim> mOwed;
};
