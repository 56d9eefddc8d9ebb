/*
 * Keeps the player's friends, friend requests, duel challenges, blocks and lobby invitations in
 * step with the server. Asking for a friendship or answering a request only sends a message; the
 * lists change when the server's own message reaches a handler. A handler changes the data first
 * and sends its events last, so that listeners read the new state. Challenges work the other way
 * round: the friend is marked at once and the open ones are counted, so that the marks can be
 * cleared after a lost connection.
 */
#include "app/AppFriends.h"
#include "app/App.h"
#include "core/BaseLayout.h"
#include "core/Extension.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "protocol/FriendMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/VersusMessages.h"
#include "ui/NotificationPopup.h"

namespace {
// The first request between the two, whichever way the message names them.
auto FindRequest(QList<FriendRequest>& requests, const QString& uid, const QString& fid)
{
    // Gives end() when there is no such request, so a caller has to test the result before
    // erasing.
    return std::find_if(requests.begin(), requests.end(), [&](const FriendRequest& request) {
        return (request.uid == uid && request.fid == fid) || (request.uid == fid && request.fid == uid);
    });
}
}

// ---- The list of friends

void AppFriends::SaveFriendsData(FriendsData data)
{
    for (FriendRequest& request : data.requests) {
        // Here the direction counts, unlike in FindRequest: A asking B and B asking A are two
        // different requests.
        const auto isSame = [&request](const FriendRequest& other) { return other.uid == request.uid && other.fid == request.fid; };
        const FriendRequest* held = Extension::Find(mFriendsData.requests, isSame);
        // A request that wasn't held is new, and a held one keeps its mark. If A is held and read,
        // and the server sends A and B, then A stays read and B becomes new. This has to run
        // before the held list is replaced below.
        request.is_new = !held || held->is_new;
    }
    mFriendsData = data;
    Extension::SaveData(mFriendsData, PreferenceKey::FRIENDS_DATA);
}

// For changes that the server has made too. Call it once for each: a second call would put the
// version ahead of the server's count. Changes that it doesn't count, such as read marks, are
// saved without it.
void AppFriends::SaveChangedFriends()
{
    ++mFriendsData.version;         // the server counts each change, too
    Extension::SaveData(mFriendsData, PreferenceKey::FRIENDS_DATA);
}

void AppFriends::SetAllFriendRequestsRead()
{
    for (FriendRequest& request : mFriendsData.requests)
        request.is_new = false;
    Extension::SaveData(mFriendsData, PreferenceKey::FRIENDS_DATA);
    AppEvents::FRIEND_REQUEST_DATA_CHANGED_EVENT.Send();
}

int AppFriends::GetFriendRequestCount() const
{
    // In a request, uid is who asks and fid is who is asked, so the player's own id in fid picks
    // the received ones.
    return int(std::count_if(mFriendsData.requests.cbegin(), mFriendsData.requests.cend(), [this](const FriendRequest& request) { return request.fid == GetMyUser().uid; }));
}

QList<Friend> AppFriends::GetWhoAsks() const
{
    QList<Friend> players;
    for (const FriendRequest& request : mFriendsData.requests) {
        // A request without a profile is left out, so this list can be shorter than
        // GetFriendRequestCount says.
        if (request.fid == GetMyUser().uid && request.profile)
            players.append(*request.profile);
    }
    return players;
}

void AppFriends::OnFriendsData(const GetFriendsResponse& reply)
{
    SaveFriendsData({reply.friends, reply.requests, reply.v});
}

void AppFriends::OnFriendDeleted(const FriendDeletedResponse& reply)
{
    const auto found = std::find_if(mFriendsData.friends.begin(), mFriendsData.friends.end(), [&reply](const Friend& other) { return other.uid == reply.uid; });
    Friend removed;
    if (found != mFriendsData.friends.end()) {
        // Copied before the erase, which invalidates the iterator, because the event still has to
        // name the friend. For an unknown uid an empty Friend goes out.
        removed = *found;
        mFriendsData.friends.erase(found);
    }
    SaveChangedFriends();
    AppEvents::FRIENDS_DATA_CHANGED_EVENT.Send(removed);
}

// A friend may have a new name or look since the list was read.
void AppFriends::OnPlayerSeen(const User& player)
{
    for (Friend& other : mFriendsData.friends) {
        if (other.uid != player.uid)
            continue;
        other.nickname = player.nickname;
        other.customization = player.customization;
        Extension::SaveData(mFriendsData, PreferenceKey::FRIENDS_DATA);
        AppEvents::FRIENDS_DATA_CHANGED_EVENT.Send(Friend());
        // A listener may have changed the list during the event, so the loop must not go on.
        return;
    }
}

void AppFriends::OnFriendStatusChanged(const FriendStatusChangedResponse& reply)
{
    // The status is held twice, and a chat partner need not be a friend: the chat is updated even
    // if the loop below finds nobody.
    if (ChatSession* session = FindChatSession(reply.uid))
        session->profile.status = reply.status;
    for (Friend& other : mFriendsData.friends) {
        if (other.uid == reply.uid) {
            const UserStatusType before = std::exchange(other.status, reply.status);
            AppEvents::FRIENDS_STATUS_CHANGED_EVENT.Send(Friend(other), before);
            return;
        }
    }
}

// ---- Requests

void AppFriends::OnFriendRequestSent(const AddFriendResponse& reply)
{
    FriendRequest request;
    request.uid = reply.uid;
    request.fid = reply.fid;
    request.status = FriendRequestStatusType::PENDING;
    mFriendsData.requests.append(request);
    SaveChangedFriends();
    // The request is recorded as pending whatever status the reply has; the status only decides
    // about the popup.
    if (reply.status == FriendRequestStatusType::ADD_FRIEND_SENT)
        NotificationPopup::Create(BaseLayout::GetSafeArea())->SetData(NotificationType::FRIEND_REQUEST, BaseUtilityController::GetString(Strings::NOTIFICATION_FRIEND_REQUEST_SENT));
}

void AppFriends::OnFriendRequestReceived(const FriendRequestReceivedResponse& reply)
{
    // The values fill the request by position, so this line depends on the order of the fields in
    // FriendRequest.
    mFriendsData.requests.append({reply.uid, reply.fid, reply.status, reply.updated_at, reply.profile, true});
    SaveChangedFriends();
    AppEvents::FRIENDS_DATA_CHANGED_EVENT.Send(Friend());
    AppEvents::FRIEND_REQUEST_RECEIVED_EVENT.Send(reply.profile);
}

void AppFriends::OnFriendRequestAccepted(const FriendRequestAcceptedResponse& reply)
{
    const auto request = FindRequest(mFriendsData.requests, reply.uid, reply.fid);
    if (request != mFriendsData.requests.end())
        mFriendsData.requests.erase(request);
    // A repeated message must not add the friend twice.
    if (!mFriendsData.IsThisMyFriend(reply.profile.uid))
        mFriendsData.friends.append(reply.profile);
    SaveChangedFriends();
    if (reply.uid != GetMyUser().uid)
        AppEvents::FRIEND_REQUEST_ACCEPTED_EVENT.Send(reply.profile);
    AppEvents::FRIENDS_DATA_CHANGED_EVENT.Send(reply.profile);
}

void AppFriends::OnFriendRequestRejected(const FriendRequestRejectedResponse& reply)
{
    const auto request = FindRequest(mFriendsData.requests, reply.uid, reply.fid);
    if (request != mFriendsData.requests.end())
        mFriendsData.requests.erase(request);
    SaveChangedFriends();
    AppEvents::FRIENDS_DATA_CHANGED_EVENT.Send(reply.profile);
}

bool AppFriends::CanAsk(const Friend& other) const
{
    // Looks for a request addressed to the other player. One that came from him has his id in uid
    // and doesn't count.
    const bool isAsked = std::any_of(mFriendsData.requests.begin(), mFriendsData.requests.end(), [&other](const FriendRequest& request) { return request.fid == other.uid; });
    return !isAsked && !other.IsMyFriend();
}

bool AppFriends::Ask(const QString& uid)
{
    if (!App::Instance()->IsLoggedIn())
        return false;
    AddFriendRequest request;
    request.uid = uid;
    // True means only that the request went out: OnFriendRequestSent adds it to the list when the
    // server replies.
    BaseUtilityController::SendWebSocketData(request);
    return true;
}

// The request stays in the list until OnFriendRequestAccepted or OnFriendRequestRejected takes it
// out.
void AppFriends::AnswerRequest(const QString& uid, bool isAccepted)
{
    if (isAccepted) {
        AcceptFriendRequest request;
        request.uid = uid;
        BaseUtilityController::SendWebSocketData(request);
    } else {
        RejectFriendRequest request;
        request.uid = uid;
        BaseUtilityController::SendWebSocketData(request);
    }
}

// ---- Duels

bool AppFriends::Challenge(const QString& uid)
{
    if (!App::Instance()->IsLoggedIn())
        return false;
    // The |= keeps earlier marks: after challenging A and then B both are marked, where a plain
    // assignment would clear A.
    for (Friend& other : mFriendsData.friends)
        other.isInvitationSent |= other.uid == uid;
    VersusMatchUpRequest request;
    request.req_type = VersusInviteRequestType::INVITE;
    request.vs_type = VersusMatchType::ONE_VS_ONE;
    request.to_id = uid;
    BaseUtilityController::SendWebSocketData(request);
    // Taken back one at a time by OnChallengeAnswered, or all at once by EndChallenges.
    ++mOpenChallenges;
    return true;
}

// Called after a reconnect: a challenge without an answer may never have arrived.
void AppFriends::ForgetLostChallenges()
{
    // With no open challenge the marks stay, since an answered one keeps its mark until the duel
    // is over.
    if (mOpenChallenges > 0)
        EndChallenges();
}

// Ends all of them: a refusal doesn't name the friend, and asking twice costs nothing.
void AppFriends::EndChallenges()
{
    // The count and all marks are cleared before the first event, so no listener sees a
    // half-finished state. A friend and his row in the versus list have separate marks.
    mOpenChallenges = 0;
    for (Friend& other : mFriendsData.friends)
        other.isInvitationSent = false;
    for (VersusListItemData& row : AppVersus::Instance()->GetVersusListData())
        row.is_request_sent = false;
    AppEvents::CHALLENGES_ENDED_EVENT.Send();
    AppEvents::FRIENDS_DATA_CHANGED_EVENT.Send(Friend());
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}

void AppFriends::EndChallenge(const QString& uid)
{
    for (Friend& other : mFriendsData.friends) {
        if (other.uid != uid)
            continue;
        other.isInvitationSent = false;
        AppEvents::FRIENDS_DATA_CHANGED_EVENT.Send(Friend());
        return;
    }
}

// ---- Blocking

void AppFriends::OnUserBlocked(const BlockUserResponse& reply)
{
    if (reply.status != "blocked")
        return;
    AppPlayer::Instance()->GetMyUser().blockeds.prepend(reply.uid);
    if (ChatSession* session = FindChatSession(reply.uid))
        session->statusType = ChatSessionStatusType::BLOCKED;
    AppEvents::USER_BLOCKED_EVENT.Send(reply.uid);
}

void AppFriends::OnUserUnblocked(const UnBlockUserResponse& reply)
{
    if (reply.status != "unblocked")
        return;
    // Takes out every entry with this uid, so a player who was entered twice doesn't stay blocked.
    AppPlayer::Instance()->GetMyUser().blockeds.removeAll(reply.uid);
    if (ChatSession* session = FindChatSession(reply.uid))
        session->statusType = ChatSessionStatusType::EXISTING_SESSION;
    AppEvents::USER_UNBLOCKED_EVENT.Send(reply.uid);
}

// ---- Invitations

void AppFriends::OnInvitedLobby(const InvitedLobbyResponse& reply)
{
    // The text needs the sender's nickname from the list, so an invitation from anyone else is
    // dropped.
    const Friend* from = mFriendsData.GetFriend(reply.from);
    if (!from)
        return;
    mNotifications.append({NotificationType::LOBBY_INVITE, Extension::ToVXCapital(BaseUtilityController::GetString(Strings::NOTIFICATION_TITLE_INVITED_LOBBY)),
                           BaseUtilityController::GetString(Strings::NOTIFICATION_INVITED_LOBBY, Extension::ToVXUpper(from->nickname)), reply.lobby});
    const Friend copy = *from;      // a listener may change the list
    AppEvents::NOTIFICATION_DATA_CHANGED_EVENT.Send();
    AppEvents::INVITED_LOBBY_EVENT.Send(copy);
}

void AppFriends::RemoveInvitation(const QString& lobbyId)
{
    // The type is tested too, because in other notifications this field holds a player's uid.
    // Several invitations to the same lobby go together, with one event.
    const auto isIt = [&lobbyId](const Notification& notification) { return notification.type == NotificationType::LOBBY_INVITE && notification.from == lobbyId; };
    if (mNotifications.removeIf(isIt) > 0)
        AppEvents::NOTIFICATION_DATA_CHANGED_EVENT.Send();
}
