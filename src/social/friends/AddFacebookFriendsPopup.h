#pragma once
#include "core/Popup.h"
#include "engine/Tween.h"
#include "social/friends/InviteFriendItemLayout.h"

// Which friends of the social network play the game. A tap opens the player's profile.
class AddFacebookFriendsPopup : public Popup<AddFacebookFriendsPopup>, public IInviteFriendItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    AddFacebookFriendsPopup* SetData(QList<Friend> friends);
    void OnItemClicked(const Friend& other) override;

protected:
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    InviteFriendsListAdapter mInviteFriendsListAdapter{this, "srFriends"};
    View mNoAnyFriendsContainer{this, "mNoAnyFriendsContainer"};
    TweenId mProfileClicked = 0;                // runs for a second after a tap on a player
};
