#pragma once
#include "protocol/CustomizationData.h"
#include "protocol/PlayerStats.h"

struct Player;

enum class UserStatusType { ONLINE, OFFLINE, INGAME };
WIRE_STRINGS(UserStatusType,
    {ONLINE, "online"},
    {OFFLINE, "offline"},
    {INGAME, "ingame"})

enum class FriendRequestStatusType { ADD_FRIEND_SENT, PENDING, ACCEPTED, REJECTED };
WIRE_STRINGS(FriendRequestStatusType,
    {ADD_FRIEND_SENT, "sent"},
    {PENDING, "pending"},
    {ACCEPTED, "accepted"},
    {REJECTED, "rejected"})

// Another player as everybody sees him: a friend, a search result, a row of a leaderboard, an opponent.
struct Friend
{
    QString uid;
    CustomizationData customization;
    QString nickname;
    Level level;
    int coin = 0;
    QString share_id;
    int total_won = 0;
    int trophy = 0;
    WireEnum<UserStatusType> status;

    // Set by the client, not by the server.
    bool isSelectedOnInviteList = false;
    bool canSendRequest = true;
    bool isInvitationSent = false;

    bool IsMyFriend() const;
    bool IsMyPlayer() const;
    bool IsOwner() const;               // of the lobby in which the signed-in player is
    Player ToPlayer() const;
    static const RecordFields& Fields();
};

struct FriendRequest
{
    QString uid;                        // who asks
    QString fid;                        // who is asked
    WireEnum<FriendRequestStatusType> status;
    int updated_at = 0;
    std::optional<Friend> profile;      // the other player; missing if the signed-in player has asked
    bool is_new = false;                // not seen yet
    static const RecordFields& Fields();
};

// The friend list, also as the device stores it.
struct FriendsData
{
    QList<Friend> friends;
    QList<FriendRequest> requests;
    int version = 0;

    const Friend* GetFriend(const QString& uid) const;
    bool IsThisMyFriend(const QString& uid) const { return GetFriend(uid); }
    static const RecordFields& Fields();
};
