#include "social/friends/FriendRequestListPopup.h"
#include "app/AppFriends.h"
#include "engine/QmlClass.h"
#include "social/friends/FriendListLayout.h"

void FriendRequestListPopup::PrepareUi()
{
    Popup::PrepareUi();
    friendListLayout->SetNoItemsGameObject(goNoFriendRequest);
    friendListLayout->RefreshList();
    AppFriends::Instance()->SetAllFriendRequestsRead();
}

QML_CLASS(FriendRequestListPopup)
#include "moc_FriendRequestListPopup.cpp"
