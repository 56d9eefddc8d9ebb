#include "protocol/Friend.h"
#include <algorithm>

FIELDS(Friend, uid, customization, nickname, level, coin, share_id, total_won, trophy, status, Stored("IsInvitationSent", isInvitationSent))
FIELDS(FriendRequest, uid, fid, status, updated_at, profile, is_new,
    Stored("Uid", uid), Stored("FriendUid", fid), Stored("Status", status), Stored("UpdatedAt", updated_at), Stored("Profile", profile), Stored("IsNew", is_new))
FIELDS(FriendsData, Key("Friends", friends), Key("Requests", requests), Key("Version", version))

const Friend* FriendsData::GetFriend(const QString& uid) const
{
    const auto found = std::find_if(friends.begin(), friends.end(), [&](const Friend& someone) { return someone.uid == uid; });
    return found == friends.end() ? nullptr : &*found;
}
