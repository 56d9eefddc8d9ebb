#pragma once
#include "core/Popup.h"

class FriendListLayout;

// The friend requests that the player hasn't answered yet.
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
