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
    const auto REQUESTS = {CHANGE_AVATAR_REQUEST, SELECT_PROFILE_REQUEST, CHANGE_COVER_REQUEST, CHANGE_EMOTE_PACK_REQUEST, CHANGE_REACTION_REQUEST};
    if (std::find(REQUESTS.begin(), REQUESTS.end(), dataType) != REQUESTS.end())
        Refresh();
}

QML_CLASS(LookPage)
#include "moc_LookPage.cpp"
