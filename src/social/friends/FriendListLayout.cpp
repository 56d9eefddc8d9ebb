#include "social/friends/FriendListLayout.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "social/friends/ListItem.h"
#include "ui/SectionList.h"

namespace {
constexpr double REFRESH_AFTER = 0.1;           // several changes within this time need one refresh
}

void FriendListLayout::RefreshList()
{
    Tween::Cancel(mRefresh);
    SectionList::Section section;
    if (mIsOfRequests) {
        const QList<Friend> requests = AppFriends::Instance()->GetWhoAsks();
        section = {GetString(Strings::SOCIAL_PAGE_REQUESTS_LIST_SECTION_TITLE), int(requests.size()), [requests](const View& parent, int i) { ListItem::Create(parent)->ShowRequest(requests[i]); }};
    } else {
        const QList<Friend> friends = OrderFriendsListByLastMessageTime();
        section = {GetString(Strings::SOCIAL_PAGE_FRIENDS_LIST_SECTION_TITLE), int(friends.size()), [friends](const View& parent, int i) { ListItem::Create(parent)->SetData(friends[i]); }};
    }
    mGoNoItems.SetActive(section.count == 0);
    mList->SetData({section});
}

void FriendListLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseLayout::OnEventReceive(e, datas);
    if (e == AppEvents::FRIENDS_DATA_CHANGED_EVENT || e == AppEvents::FRIENDS_STATUS_CHANGED_EVENT
        || e == AppEvents::PRIVATE_CHAT_MESSAGE_SENT_EVENT || e == AppEvents::PRIVATE_CHAT_MESSAGE_RECEIVED_EVENT) {
        Tween::Cancel(mRefresh);
        mRefresh = Tween::Delay(this, REFRESH_AFTER, [this] { RefreshList(); });
    }
}

QList<Friend> FriendListLayout::OrderFriendsListByLastMessageTime()
{
    QHash<QString, qint64> talkedAt;
    for (const ChatSession& session : AppFriends::Instance()->GetChatSessions())
        talkedAt[session.pid] = session.last_msg_timestamp;
    QList<Friend> friends;
    for (const Friend& other : AppFriends::Instance()->GetFriendsData().friends) {      // if a friend is listed twice, the later entry counts
        Friend* same = Extension::Find(friends, &Friend::uid, other.uid);
        same ? void(*same = other) : friends.append(other);
    }
    std::stable_sort(friends.begin(), friends.end(), [&talkedAt](const Friend& a, const Friend& b) { return talkedAt.value(a.uid, -1) > talkedAt.value(b.uid, -1); });
    return friends;
}


QML_CLASS(FriendListLayout)
#include "moc_FriendListLayout.cpp"
