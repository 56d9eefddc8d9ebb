#include "social/friends/AddFacebookFriendsPopup.h"
#include "app/AppFriends.h"
#include "engine/QmlClass.h"
#include "protocol/FriendMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/WebSocketDataType.h"
#include "social/PlayerProfile.h"
#include "ui/IndicatorLayout.h"

AddFacebookFriendsPopup* AddFacebookFriendsPopup::SetData(QList<Friend> friends)
{
    for (Friend& other : friends)
        other.canSendRequest = AppFriends::Instance()->CanAsk(other);
    mNoAnyFriendsContainer.SetActive(friends.isEmpty());
    mInviteFriendsListAdapter.AddListener(this);
    mInviteFriendsListAdapter.SetData(friends);
    return this;
}

void AddFacebookFriendsPopup::OnItemClicked(const Friend& other)
{
    if (other.IsMyPlayer() || Tween::IsTweening(mProfileClicked))
        return;
    mProfileClicked = Tween::Delay(this, 1, [] {});     // which the back key doesn't wait for
    PlayerProfile::Ask(other.uid);
}

// It closes when what it shows is done with or out of date.
void AddFacebookFriendsPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (As<AddFacebookFriendsResponse>(data)) {
        SendWebSocketData(WebSocketDataType::GET_FRIENDS_REQUEST);
    } else if (As<GetFriendsResponse>(data)) {
        IndicatorLayout::HideIndicator();
        Hide();
    } else if (const auto reply = As<InviteFriendsResponse>(data); reply && reply->status.text == "ok") {
        Hide();
    }
}

QML_CLASS(AddFacebookFriendsPopup)
#include "moc_AddFacebookFriendsPopup.cpp"
