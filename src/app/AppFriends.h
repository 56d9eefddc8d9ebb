#pragma once
#include "app/AppPart.h"
#include "protocol/ClientState.h"
#include "protocol/Friend.h"
#include "protocol/PrivateChat.h"
#include "protocol/SharedEnums.h"

// An in-app notification, kept for this run.
struct Notification
{
    NotificationType type = NotificationType::DEFAULT;
    QString title;
    QString message;
    QString from;               // the sender's uid; the lobby's id for an invitation
};

// Friends and requests, the private conversations with them, and the list of notifications.
class AppFriends : public virtual ClientState, public AppPart<AppFriends>
{
public:
    const FriendsData& GetFriendsData() const override { return mFriendsData; }
    void SetFriendsData(const FriendsData& data) { mFriendsData = data; }
    void SaveFriendsData(FriendsData data);                 // marks new requests, then stores the data
    void SetAllFriendRequestsRead();
    bool CanAsk(const Friend& other) const;                 // whether the player can still send a friend request
    static bool Ask(const QString& uid);                    // sends a friend request; false: not connected
    static void AnswerRequest(const QString& uid, bool isAccepted);
    bool Challenge(const QString& uid);                     // asks a friend for a duel, and marks him until the duel is over or refused; false: not connected
    void OnChallengeAnswered() { mOpenChallenges = qMax(0, mOpenChallenges - 1); }
    void EndChallenges();
    void EndChallenge(const QString& uid);
    int GetFriendRequestCount() const;                      // the received ones
    QList<Friend> GetWhoAsks() const;                       // the players whose friend requests wait for an answer
    const QList<Notification>& GetNotifications() const { return mNotifications; }
    void RemoveInvitation(const QString& lobbyId);

    // Private chats. The messages in memory have no gaps and end with the newest.
    const QList<ChatSession>& GetChatSessions() const { return mChatSessions; }
    const ChatSession* GetChatSession(const QString& uid) const;
    int GetUnreadChatCount() const;
    void SetChatSessions(const QList<ChatSession>& sessions);
    void AskForChatSessions() const;
    const QList<PrivateMessage>* GetPrivateChatMessages(const QString& uid) const;      // oldest first; null when the newest have to be asked for

private:
    friend class App;
    friend class AppReplies;
    void SaveChangedFriends();
    void OnFriendRequestSent(const struct AddFriendResponse& reply);
    void OnFriendDeleted(const struct FriendDeletedResponse& reply);
    void OnFriendRequestReceived(const struct FriendRequestReceivedResponse& reply);
    void OnFriendRequestAccepted(const struct FriendRequestAcceptedResponse& reply);
    void OnFriendRequestRejected(const struct FriendRequestRejectedResponse& reply);
    void OnPlayerSeen(const struct User& player);
    void OnFriendStatusChanged(const struct FriendStatusChangedResponse& reply);
    void OnFriendsData(const struct GetFriendsResponse& reply);
    void OnUserBlocked(const struct BlockUserResponse& reply);
    void OnUserUnblocked(const struct UnBlockUserResponse& reply);
    void OnInvitedLobby(const struct InvitedLobbyResponse& reply);

    ChatSession* FindChatSession(const QString& uid) { return const_cast<ChatSession*>(GetChatSession(uid)); }
    void ReconnectChats();
    void ForgetLostChallenges();
    void OnChatSessions(const struct ChatSessionsResponse& reply);
    void OnSessionMessages(const std::shared_ptr<struct ChatSessionMessagesResponse>& reply);
    void OnChatMessage(const struct PrivateChatMessageReceivedResponse& reply, bool isMine);
    void OnLastReadMessageSet(const struct SetLastReadMessageIdReponse& reply);
    void OnChatSessionDeleted(const struct ChatSessionDeletedResponse& reply);
    void OnChatSessionAccepted(const QString& uid);

    FriendsData mFriendsData;
    int mOpenChallenges = 0;                                // challenges that the server has not answered yet
    QList<Notification> mNotifications;
    QList<ChatSession> mChatSessions;
    QHash<QString, QList<PrivateMessage>> mPrivateChatMessagesMap;
    QSet<QString> mInterruptedChats;                        // uids whose newest messages may be missing, since the connection was lost
    double mLastChatSessionUpdate = 0;
};
