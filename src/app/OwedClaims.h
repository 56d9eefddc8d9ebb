#pragma once
#include "protocol/WebSocketDataType.h"
#include <QList>
#include <memory>

struct BaseWebSocketData;

// Rewards that the player has earned and the server must still hear of: a watched video, a share. A claim goes out at once,
// and again after each sign-in until it has been answered. Scenes may change meanwhile, and the game may end: what is owed is
// kept on the device.
class OwedClaims
{
public:
    void Owe(WebSocketDataType claim) { Owe(Claim{claim, nullptr}); }
    void Owe(const std::shared_ptr<BaseWebSocketData>& claim);      // a claim with content
    // For a reward that a screen shows before it is claimed. Release() claims it; if the game ends before that, the next start claims it.
    void Hold(WebSocketDataType claim);
    void Release(WebSocketDataType claim);
    void Drop(WebSocketDataType claim);                             // forgets a held claim: there is no such reward
    void SendAll(const QString& uid);                               // call it after each sign-in
    void OnAnswer(WebSocketDataType type);
    bool IsEmpty() const { return mOwed.isEmpty(); }
    void Clear();

private:
    struct Claim
    {
        WebSocketDataType type;
        std::shared_ptr<BaseWebSocketData> content;
        bool isHeld = false;
        void Send() const;
    };
    void Owe(const Claim& claim);
    bool RemoveHeld(WebSocketDataType claim);
    void Save() const;
    void Load();

    QList<Claim> mOwed;
    QString mUid;               // the player whose claims these are
};
