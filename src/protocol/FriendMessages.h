#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/Friend.h"
#include "protocol/SharedEnums.h"

// Messages about friends, and about players who are blocked or reported. Requests without content have no struct.

// ---- The list

struct GetFriendsResponse : WebSocketData<GetFriendsResponse>
{
    QList<Friend> friends;
    QList<FriendRequest> requests;
    int v = 0;
    static const RecordFields& Fields();
};

struct FriendStatusChangedResponse : WebSocketData<FriendStatusChangedResponse>
{
    QString uid;
    UserStatusType status{-1};
    // A message with an unknown status is for no player, so that it changes nothing.
    void Check() { uid = Extension::GetDescription(status).isNull() ? QString() : uid; }
    static const RecordFields& Fields();
};

struct DeleteFriendRequest : WebSocketData<DeleteFriendRequest>
{
    QString uid;
    static const RecordFields& Fields();
};

struct FriendDeletedResponse : WebSocketData<FriendDeletedResponse>
{
    QString uid;
    static const RecordFields& Fields();
};

// ---- Friend requests. `uid` has asked `fid`. In FriendRequestAccepted- and -RejectedResponse `uid` has answered the request of `fid`.

struct AddFriendRequest : WebSocketData<AddFriendRequest>
{
    QString uid;                                        // whom to ask
    static const RecordFields& Fields();
};

struct AddFriendResponse : WebSocketData<AddFriendResponse>
{
    QString uid;
    QString fid;
    WireEnum<FriendRequestStatusType> status;
    static const RecordFields& Fields();
};

struct FriendRequestReceivedResponse : WebSocketData<FriendRequestReceivedResponse>
{
    QString uid;
    QString fid;
    WireEnum<FriendRequestStatusType> status;
    int updated_at = 0;
    Friend profile;                                     // who asks
    static const RecordFields& Fields();
};

struct AcceptFriendRequest : WebSocketData<AcceptFriendRequest>
{
    QString uid;                                        // who had asked
    static const RecordFields& Fields();
};

struct FriendRequestAcceptedResponse : WebSocketData<FriendRequestAcceptedResponse>
{
    QString uid;
    QString fid;
    QString status;
    int updated_at = 0;
    Friend profile;                                     // the new friend
    static const RecordFields& Fields();
};

struct RejectFriendRequest : WebSocketData<RejectFriendRequest>
{
    QString uid;                                        // who had asked
    static const RecordFields& Fields();
};

struct FriendRequestRejectedResponse : WebSocketData<FriendRequestRejectedResponse>
{
    QString uid;
    QString fid;
    QString status;
    int updated_at = 0;
    Friend profile;
    static const RecordFields& Fields();
};

// ---- Finding players

struct SearchPlayersRequest : WebSocketData<SearchPlayersRequest>
{
    QString id;                                         // a share id with its "#"
    static const RecordFields& Fields();
};

struct SearchPlayersResponse : WebSocketData<SearchPlayersResponse>
{
    QList<Friend> data;
    static const RecordFields& Fields();
};

// Asks which of these friends on Facebook play the game.
struct GetFacebookFriendsRequest : WebSocketData<GetFacebookFriendsRequest>
{
    QStringList fb_friends;
    static const RecordFields& Fields();
};

struct FacebookFriendsResponse : WebSocketData<FacebookFriendsResponse>
{
    QList<Friend> profiles;
    static const RecordFields& Fields();
};

struct AddFacebookFriendsRequest : WebSocketData<AddFacebookFriendsRequest>
{
    QStringList uids;
    static const RecordFields& Fields();
};

struct AddFacebookFriendsResponse : WebSocketData<AddFacebookFriendsResponse>
{
    WireEnum<SocketDataStatus> status;
    static const RecordFields& Fields();
};

// ---- Blocking and reporting

struct BlockUserRequest : WebSocketData<BlockUserRequest>
{
    QString uid;
    static const RecordFields& Fields();
};

struct BlockUserResponse : WebSocketData<BlockUserResponse>
{
    QString status;                                     // "blocked"; any other text: nothing was done
    QString uid;
    static const RecordFields& Fields();
};

struct UnBlockUserRequest : WebSocketData<UnBlockUserRequest>
{
    QString uid;
    static const RecordFields& Fields();
};

struct UnBlockUserResponse : WebSocketData<UnBlockUserResponse>
{
    QString status;                                     // "unblocked"; any other text: nothing was done
    QString uid;
    static const RecordFields& Fields();
};

struct ReportUserRequest : WebSocketData<ReportUserRequest>
{
    QString reported_id;
    QString report_type;                                // "profile", "cheat", "chat", "nickname" or "other"
    static const RecordFields& Fields();
};

struct ReportUserResponse : WebSocketData<ReportUserResponse>
{
    QString status;
    QString uid;
    static const RecordFields& Fields();
};
