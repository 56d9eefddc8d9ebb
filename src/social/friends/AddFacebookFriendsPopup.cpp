#include "social/friends/AddFacebookFriendsPopup.h"
#include "app/AppFriends.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/ProfileMessages.h"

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
    GetPlayerProfileRequest request;
    request.uid = other.uid;
    SendWebSocketData(request);
}

QML_CLASS(AddFacebookFriendsPopup)
#include "moc_AddFacebookFriendsPopup.cpp"
