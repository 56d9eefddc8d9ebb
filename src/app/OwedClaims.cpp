#include "app/OwedClaims.h"
#include "app/App.h"
#include "protocol/SwipeMessages.h"
#include "protocol/WebSocketManager.h"

using enum WebSocketDataType;

namespace {
WebSocketDataType AnswerTo(WebSocketDataType claim)
{
    const std::string name = WebSocketDataTypes::GetTypeString(claim).toStdString();
    return claim == CLAIM_VIDEO_PROMO_REQUEST ? CLAIM_VIDEO_PROMO_RESPONSE : WebSocketDataTypes::ValueOfResponseByReply(name);
}

void Send(WebSocketDataType claim)
{
    if (claim != SWIPE_MORE_REQUEST)
        return WebSocketManager::Instance()->Send(claim);
    SwipeMoreRequest cards;             // gems ask for them by the same name
    cards.value = SwipeMoreRequestType::AD;
    WebSocketManager::Instance()->Send(cards);
}
}

void OwedClaims::Owe(WebSocketDataType claim)
{
    mOwed.append(claim);
    if (App::Instance()->IsLoggedIn())
        Send(claim);
}

void OwedClaims::SendAll()
{
    for (const WebSocketDataType claim : std::as_const(mOwed))
        Send(claim);
}

// A refusal can bear the name of the request.
void OwedClaims::OnAnswer(WebSocketDataType type)
{
    const auto claim = std::find_if(mOwed.cbegin(), mOwed.cend(), [type](WebSocketDataType owed) { return owed == type || AnswerTo(owed) == type; });
    if (claim != mOwed.cend())
        mOwed.erase(claim);
}
