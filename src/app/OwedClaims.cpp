#include "app/OwedClaims.h"
#include "app/App.h"
#include "protocol/WebSocketManager.h"

using enum WebSocketDataType;

namespace {
WebSocketDataType AnswerTo(WebSocketDataType claim)
{
    switch (claim) {
    case CLAIM_VIDEO_PROMO_REQUEST: return CLAIM_VIDEO_PROMO_RESPONSE;
    case GET_VIDEO_TICKET_REWARD_REQUEST: return GET_VIDEO_TICKET_REWARD_RESPONSE;
    default: return WebSocketDataTypes::ValueOfResponseByReply(WebSocketDataTypes::GetTypeString(claim).toStdString());
    }
}
}

void OwedClaims::Claim::Send() const
{
    if (content)
        WebSocketManager::Instance()->Send(*content);
    else
        WebSocketManager::Instance()->Send(type);
}

void OwedClaims::Owe(const std::shared_ptr<BaseWebSocketData>& claim)
{
    Owe(Claim{WebSocketDataTypes::ValueOfRequest(*claim), claim});
}

void OwedClaims::Owe(const Claim& claim)
{
    mOwed.append(claim);
    if (App::Instance()->IsLoggedIn())
        claim.Send();
}

void OwedClaims::SendAll()
{
    for (const Claim& claim : std::as_const(mOwed))
        claim.Send();
}

// A refusal can bear the name of the request.
void OwedClaims::OnAnswer(WebSocketDataType type)
{
    const auto claim = std::find_if(mOwed.cbegin(), mOwed.cend(), [type](const Claim& owed) { return owed.type == type || AnswerTo(owed.type) == type; });
    if (claim != mOwed.cend())
        mOwed.erase(claim);
}
