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
    mProfileClicked = Tween::Delay(this, 1, [] {});
    PlayerProfile::Ask(other.uid);
}

// The popup closes when the friends have been invited, or when the player's list of friends has been read again.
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
