#include "app/App.h"
#include "core/BaseLayout.h"
#include "protocol/FriendMessages.h"
#include "ui/NotificationPopup.h"

namespace {
// The first request between the two, whichever way the message names them.
auto FindRequest(QList<FriendRequest>& requests, const QString& uid, const QString& fid)
{
    return std::find_if(requests.begin(), requests.end(), [&](const FriendRequest& request) {
        return (request.uid == uid && request.fid == fid) || (request.uid == fid && request.fid == uid);
    });
}
}

// ---- The list

void App::SaveFriendsData(FriendsData data)
{
    for (FriendRequest& request : data.requests) {
        const auto held = std::find_if(mFriendsData.requests.cbegin(), mFriendsData.requests.cend(), [&request](const FriendRequest& other) {
            return other.uid == request.uid && other.fid == request.fid;
        });
        request.is_new = held == mFriendsData.requests.cend() || held->is_new;
    }
    mFriendsData = data;
    Extension::SaveData(mFriendsData, PreferenceKey::FRIENDS_DATA);
}

void App::SaveChangedFriends()
{
    ++mFriendsData.version;         // as the server counts
    Extension::SaveData(mFriendsData, PreferenceKey::FRIENDS_DATA);
}

void App::SetAllFriendRequestsRead()
{
    for (FriendRequest& request : mFriendsData.requests)
        request.is_new = false;
    Extension::SaveData(mFriendsData, PreferenceKey::FRIENDS_DATA);
    SendEvent(FRIEND_REQUEST_DATA_CHANGED_EVENT);
}

int App::GetFriendRequestCount() const
{
    return int(std::count_if(mFriendsData.requests.cbegin(), mFriendsData.requests.cend(), [this](const FriendRequest& request) { return request.fid == GetMyUser().uid; }));
}

void App::OnFriendsData(const GetFriendsResponse& reply)
{
    SaveFriendsData({reply.friends, reply.requests, reply.v});
}

void App::OnFriendDeleted(const FriendDeletedResponse& reply)
{
    const auto found = std::find_if(mFriendsData.friends.begin(), mFriendsData.friends.end(), [&reply](const Friend& other) { return other.uid == reply.uid; });
    QVariant removed;
    if (found != mFriendsData.friends.end()) {
        removed = QVariant::fromValue(*found);
        mFriendsData.friends.erase(found);
    }
    SaveChangedFriends();
    EventManager::Instance()->SendEvent(FRIENDS_DATA_CHANGED_EVENT, {removed});
}

void App::OnFriendStatusChanged(const FriendStatusChangedResponse& reply)
{
    for (Friend& other : mFriendsData.friends) {
        if (other.uid == reply.uid) {
            const UserStatusType before = std::exchange(other.status, reply.status);
            SendEvent(FRIENDS_STATUS_CHANGED_EVENT, Friend(other), before);
            return;
        }
    }
}

// ---- Requests

void App::OnFriendRequestSent(const AddFriendResponse& reply)
{
    FriendRequest request;
    request.uid = reply.uid;
    request.fid = reply.fid;
    request.status = FriendRequestStatusType::PENDING;
    mFriendsData.requests.append(request);
    SaveChangedFriends();
    if (reply.status == FriendRequestStatusType::ADD_FRIEND_SENT)
        NotificationPopup::Create(BaseLayout::GetSafeArea())->SetData(NotificationType::FRIEND_REQUEST, GetString(Strings::NOTIFICATION_FRIEND_REQUEST_SENT));
}

void App::OnFriendRequestReceived(const FriendRequestReceivedResponse& reply)
{
    mFriendsData.requests.append({reply.uid, reply.fid, reply.status, reply.updated_at, reply.profile, true});
    SaveChangedFriends();
    SendEvent(FRIENDS_DATA_CHANGED_EVENT, Friend());
    SendEvent(FRIEND_REQUEST_RECEIVED_EVENT, reply.profile);
}

void App::OnFriendRequestAccepted(const FriendRequestAcceptedResponse& reply)
{
    const auto request = FindRequest(mFriendsData.requests, reply.uid, reply.fid);
    if (request != mFriendsData.requests.end())
        mFriendsData.requests.erase(request);
    if (!mFriendsData.IsThisMyFriend(reply.profile.uid))
        mFriendsData.friends.append(reply.profile);
    SaveChangedFriends();
    if (reply.uid != GetMyUser().uid)
        SendEvent(FRIEND_REQUEST_ACCEPTED_EVENT, reply.profile);
    SendEvent(FRIENDS_DATA_CHANGED_EVENT, reply.profile);
}

void App::OnFriendRequestRejected(const FriendRequestRejectedResponse& reply)
{
    const auto request = FindRequest(mFriendsData.requests, reply.uid, reply.fid);
    if (request != mFriendsData.requests.end())
        mFriendsData.requests.erase(request);
    SaveChangedFriends();
    SendEvent(FRIENDS_DATA_CHANGED_EVENT, reply.profile);
}

// ---- Blocking

void App::OnUserBlocked(const BlockUserResponse& reply)
{
    if (reply.status != "blocked")
        return;
    GetMyUser().blockeds.prepend(reply.uid);
    SendEvent(USER_BLOCKED_EVENT, reply.uid);
}

void App::OnUserUnblocked(const UnBlockUserResponse& reply)
{
    if (reply.status != "unblocked")
        return;
    GetMyUser().blockeds.removeAll(reply.uid);
    SendEvent(USER_UNBLOCKED_EVENT, reply.uid);
}
