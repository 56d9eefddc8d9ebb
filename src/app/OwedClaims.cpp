#include "app/OwedClaims.h"
#include "app/App.h"
#include "core/PreferenceHelper.h"
#include "protocol/WebSocketManager.h"
#include <nlohmann/json.hpp>

using enum WebSocketDataType;

namespace {
struct StoredClaim
{
    QString request, content;
    static const RecordFields& Fields();
};
FIELDS(StoredClaim, request, content)

struct StoredClaims
{
    QString uid;
    QList<StoredClaim> claims;
    static const RecordFields& Fields();
};
FIELDS(StoredClaims, uid, claims)

WebSocketDataType AnswerTo(WebSocketDataType claim)
{
    switch (claim) {
    case CLAIM_VIDEO_PROMO_REQUEST: return CLAIM_VIDEO_PROMO_RESPONSE;
    case GET_VIDEO_TICKET_REWARD_REQUEST: return GET_VIDEO_TICKET_REWARD_RESPONSE;
    case QUESTION_OF_THE_DAY_ANSWER_REQUEST: return QUESTION_OF_THE_DAY_ANSWER_RESPONSE;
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
    Save();
    if (App::Instance()->IsLoggedIn())
        claim.Send();
}

void OwedClaims::Hold(WebSocketDataType claim)
{
    mOwed.append(Claim{claim, nullptr, true});
    Save();
}

void OwedClaims::Release(WebSocketDataType claim)
{
    if (RemoveHeld(claim))
        Owe(claim);
}

void OwedClaims::Drop(WebSocketDataType claim)
{
    if (RemoveHeld(claim))
        Save();
}

bool OwedClaims::RemoveHeld(WebSocketDataType claim)
{
    return mOwed.removeIf([claim](const Claim& owed) { return owed.isHeld && owed.type == claim; }) > 0;
}

void OwedClaims::SendAll(const QString& uid)
{
    if (std::exchange(mUid, uid) != uid)
        Load();
    for (const Claim& claim : std::as_const(mOwed)) {
        if (!claim.isHeld)
            claim.Send();
    }
}

// A refusal may come under the name of the request.
void OwedClaims::OnAnswer(WebSocketDataType type)
{
    const auto claim = std::find_if(mOwed.cbegin(), mOwed.cend(), [type](const Claim& owed) { return owed.type == type || AnswerTo(owed.type) == type; });
    if (claim == mOwed.cend())
        return;
    mOwed.erase(claim);
    Save();
}

void OwedClaims::Clear()
{
    mOwed.clear();
    Save();
}

// ---- The copy on the device

// Leaves out the wheel's free spin: if the server hasn't counted it, the player can still spin, and wants to see that.
void OwedClaims::Save() const
{
    StoredClaims stored{mUid, {}};
    for (const Claim& claim : mOwed) {
        if (claim.type != SPIN_WHEEL_REQUEST || claim.content)
            stored.claims.append({WebSocketDataTypes::GetTypeString(claim.type), claim.content ? claim.content->ToJson() : QString()});
    }
    if (stored.claims.isEmpty())
        PreferenceHelper::DeleteKey(PreferenceKey::OWED_CLAIMS);
    else
        Extension::SaveData(stored, PreferenceKey::OWED_CLAIMS);
}

void OwedClaims::Load()
{
    mOwed.clear();
    const auto stored = PreferenceHelper::GetData<StoredClaims>(PreferenceKey::OWED_CLAIMS);
    if (!stored || stored->uid != mUid)
        return;
    for (const StoredClaim& claim : stored->claims) {
        const WebSocketDataType type = WebSocketDataTypes::ValueOfRequestByType(claim.request.toStdString());
        if (type != UNDEFINED)
            mOwed.append({type, WebSocketDataTypes::Read(type, Json::Parse(claim.content.toStdString()))});
    }
}
