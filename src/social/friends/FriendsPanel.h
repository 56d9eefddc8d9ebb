#pragma once
#include "core/BaseController.h"
#include "protocol/Friend.h"
#include "ui/ListAdapter.h"

// A row of FriendsPanel: a friend, or somebody who would like to be one.
struct FriendOrRequest
{
    Friend other;
    bool isRequest = false;
};

class FriendItemsListAdapter : public ListAdapter<FriendOrRequest>
{
    using ListAdapter::ListAdapter;
    PoolObjectType KindOf(const FriendOrRequest&) const override { return PoolObjectType::FRIEND_ITEM; }
    void Fill(const View& row, const FriendOrRequest& item) override;
};

// A page with everybody who would like to be the player's friend, and below them all his friends.
class FriendsPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    static FriendsPanel* Create(const View& parent);
    static void Open();

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnUpdate() override;

private:
    void CreateFriendItems();

    FriendItemsListAdapter mFriendItemsListAdapter{this, "rtFriendsContent"};
    View mNoFriendTitle{this, "mNoFriendTitle"};
    Button btnBack{this, "btnBack"};
    Button btnAddFriend{this, "btnAddFriend"};
    Button btnNoFriendsAddFriend{this, "btnNoFriendsAddFriend"};
    Button btnOpenMatchHistory{this, "btnOpenMatchHistory"};
    Button btnOpenMatchHistoryTop{this, "btnOpenMatchHistoryTop"};
};
