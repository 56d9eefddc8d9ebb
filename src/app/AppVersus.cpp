#include "app/AppVersus.h"
#include "protocol/WebSocketDataType.h"

VersusSessionData* AppVersus::GetVersusSessionData(int sessionId)
{
    const auto found = std::find_if(mVersusSessionDatas.begin(), mVersusSessionDatas.end(), [=](const VersusSessionData& session) { return session.id == sessionId; });
    return found == mVersusSessionDatas.end() ? nullptr : &*found;
}

VersusSessionData* AppVersus::GetVersusSessionData(const QString& opponentUid)
{
    const auto found = std::find_if(mVersusSessionDatas.begin(), mVersusSessionDatas.end(), [&](const VersusSessionData& session) { return session.opponent && session.opponent->uid == opponentUid; });
    return found == mVersusSessionDatas.end() ? nullptr : &*found;
}

void AppVersus::AddToVersusListData(const QList<VersusListItemData>& rows)
{
    for (const VersusListItemData& row : rows) {
        const auto isSame = [&row](const VersusListItemData& other) { return row.type != VersusListItemType::INVITATION && other.match_id == row.match_id; };
        const auto found = std::find_if(mVersusListItems.begin(), mVersusListItems.end(), isSame);
        if (found == mVersusListItems.end())
            mVersusListItems.append(row);
        else
            *found = row;
    }
}

void AppVersus::HandleVersusReply(WebSocketDataType /*dataType*/, const std::shared_ptr<BaseWebSocketData>& /*data*/)
{
}

void AppVersus::HandleVersusMatchUpRequestErrorResponse(const std::shared_ptr<BaseWebSocketData>& /*data*/, const QString& /*error*/)
{
}
