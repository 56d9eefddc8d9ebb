#pragma once
#include "core/Popup.h"

class FriendListLayout;

// Who would like to be the player's friend.
class FriendRequestListPopup : public Popup<FriendRequestListPopup>
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void PrepareUi() override;

private:
    Widget<FriendListLayout> friendListLayout{this, "friendListLayout"};
    View goNoFriendRequest{this, "goNoFriendRequest"};
};
