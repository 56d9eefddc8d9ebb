#include "profile/LookPage.h"
#include "engine/QmlClass.h"
#include "protocol/WebSocketDataType.h"

void LookPage::SetUser(const User& user)
{
    mUserData = user;
    mIsMe = user.IsMe();
    Refresh();
}

void LookPage::Refresh()
{
    for (const View& cell : std::exchange(mCells, {}))
        cell.Destroy();
    if (!mUserData.uid.isEmpty())
        UpdateUI();
}

void LookPage::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    using enum WebSocketDataType;
    if (dataType == CHANGE_COVER_REQUEST || dataType == CHANGE_EMOTE_PACK_REQUEST || dataType == CHANGE_REACTION_REQUEST)
        Refresh();
}

QML_CLASS(LookPage)
#include "moc_LookPage.cpp"
