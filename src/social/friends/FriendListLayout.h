#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"
#include "protocol/Friend.h"

class SectionList;

// The player's friends, those first with whom he has talked last; or the requests that wait for him.
class FriendListLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool ofRequests MEMBER mIsOfRequests)

public:
    void SetNoItemsGameObject(const View& view) { mGoNoItems = view; }     // shows while there is nobody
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
