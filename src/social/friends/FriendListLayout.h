#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"
#include "protocol/Friend.h"

class SectionList;

// The player's friends, ordered by their last private message; with `ofRequests` the friend requests that he hasn't answered yet.
class FriendListLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool ofRequests MEMBER mIsOfRequests)

public:
    void SetNoItemsGameObject(const View& view) { mGoNoItems = view; }     // shown while the list is empty
    void RefreshList();

protected:
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    static QList<Friend> OrderFriendsListByLastMessageTime();

    Widget<SectionList> mList{this, "mList"};
    View mGoNoItems;
    bool mIsOfRequests = false;
    TweenId mRefresh = 0;
};
