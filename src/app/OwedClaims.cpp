#include "app/OwedClaims.h"
#include "app/App.h"
#include "protocol/WebSocketManager.h"

void OwedClaims::Owe(WebSocketDataType claim)
{
    mOwed.append(claim);
    SendAll();
}

void OwedClaims::SendAll()
{
    if (!App::Instance()->IsLoggedIn() || !WebSocketManager::Instance()->IsConnected())
        return;
    for (const WebSocketDataType claim : std::exchange(mOwed, {}))
        WebSocketManager::Instance()->Send(claim);
}
