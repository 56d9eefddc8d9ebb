#include "engagement/NotificationBadgeLayout.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "core/Constants.h"
#include "engine/QmlClass.h"
#include "protocol/User.h"

namespace {
constexpr int MOST = 99;
constexpr QColor OLD_REQUESTS{0, 0, 0, 102};

int CountNewRequests()
{
    const QList<FriendRequest>& requests = AppFriends::Instance()->GetFriendsData().requests;
    const QString& me = AppFriends::Instance()->GetMyUser().uid;
    return int(std::count_if(requests.cbegin(), requests.cend(), [&me](const FriendRequest& request) { return request.uid != me && request.is_new; }));
}
}

void NotificationBadgeLayout::OnStart()
{
    BaseController::OnStart();
    RefreshBadgeCount();
}

void NotificationBadgeLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    static const QSet<int> sNews{AppEvents::REFRESH_DOTS, AppEvents::FRIENDS_DATA_CHANGED_EVENT, AppEvents::FRIEND_REQUEST_DATA_CHANGED_EVENT,
        AppEvents::FRIEND_REQUEST_RECEIVED_EVENT, AppEvents::CHAT_SESSION_UPDATE_EVENT, AppEvents::CHAT_SESSION_DELETED_EVENT,
        AppEvents::PRIVATE_CHAT_MESSAGE_RECEIVED_EVENT};
    if (!sNews.contains(e))
        return;
    Tween::Cancel(mRefresh);
    mRefresh = Tween::Delay(this, 0.01, [this] { RefreshBadgeCount(); });      // counts once for several events, after all listeners have heard them
}

void NotificationBadgeLayout::RefreshBadgeCount()
{
    if (notificationBadgeType == UNREAD_MESSAGE) {
        SetBadgeCount(AppFriends::Instance()->GetUnreadChatCount());
    } else if (notificationBadgeType == FRIEND_REQ_PLUS_MESSAGE) {
        SetBadgeCount(AppFriends::Instance()->GetUnreadChatCount() + CountNewRequests());
    } else {
        const int newOnes = CountNewRequests();
        imgBG.SetColor(newOnes > 0 ? Constants::BASE_RED_COLOR : OLD_REQUESTS);
        SetBadgeCount(newOnes > 0 ? newOnes : AppFriends::Instance()->GetFriendRequestCount());
    }
}

void NotificationBadgeLayout::SetBadgeCount(int count)
{
    imgBG.SetActive(count > 0);
    txtCount.SetText(QString::number(qMin(count, MOST)));
}

QML_CLASS(NotificationBadgeLayout)
#include "moc_NotificationBadgeLayout.cpp"
