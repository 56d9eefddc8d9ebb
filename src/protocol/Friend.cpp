/*
 * Lists the fields of friends, friend requests and the friend list, and answers questions about a
 * Friend from the current client state instead of from flags of its own.
 */
#include "protocol/Friend.h"
#include "core/Extension.h"
#include "protocol/ClientState.h"
#include "protocol/Player.h"
#include "protocol/User.h"
#include <algorithm>

FIELDS(Friend, uid, customization, nickname, level, coin, share_id, total_won, trophy, status, Stored("IsInvitationSent", isInvitationSent))
FIELDS(FriendRequest, uid, fid, status, updated_at, profile, is_new,
    Stored("Uid", uid), Stored("FriendUid", fid), Stored("Status", status), Stored("UpdatedAt", updated_at), Stored("Profile", profile), Stored("IsNew", is_new))
FIELDS(FriendsData, Key("Friends", friends), Key("Requests", requests), Key("Version", version))

bool Friend::IsMyFriend() const
{
    return ClientState::Current().GetFriendsData().IsThisMyFriend(uid);
}

bool Friend::IsMyPlayer() const
{
    return uid == ClientState::Current().GetMyUser().uid;
}

bool Friend::IsOwner() const
{
    // Works on the reduced copy from ToPlayer(), so it can rely only on the members copied there.
    return ToPlayer().IsOwner();
}

Player Friend::ToPlayer() const
{
    // Whatever isn't copied here, such as level or trophy, keeps the default of Player.
    Player player;
    player.customization = customization;
    player.nickname = nickname;
    player.uid = uid;
    return player;
}

const Friend* FriendsData::GetFriend(const QString& uid) const
{
    // IsThisMyFriend() takes a null result as "no friend".
    return Extension::Find(friends, &Friend::uid, uid);
}
