#include "core/App.h"
#include "protocol/WebSocketDataType.h"

VersusSessionData* App::GetVersusSessionData(int sessionId)
{
    const auto found = std::find_if(mVersusSessionDatas.begin(), mVersusSessionDatas.end(), [=](const VersusSessionData& session) { return session.id == sessionId; });
    return found == mVersusSessionDatas.end() ? nullptr : &*found;
}

VersusSessionData* App::GetVersusSessionData(const QString& opponentUid)
{
    const auto found = std::find_if(mVersusSessionDatas.begin(), mVersusSessionDatas.end(), [&](const VersusSessionData& session) { return session.opponent && session.opponent->uid == opponentUid; });
    return found == mVersusSessionDatas.end() ? nullptr : &*found;
}

void App::HandleVersusReply(WebSocketDataType /*dataType*/, const std::shared_ptr<BaseWebSocketData>& /*data*/)
{
}

void App::HandleVersusMatchUpRequestErrorResponse(const std::shared_ptr<BaseWebSocketData>& /*data*/, const QString& /*error*/)
{
}
