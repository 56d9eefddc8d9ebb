#include "protocol/LobbyData.h"

FIELDS(LobbyMessage, uid, type, text, msg_id)

const Friend* LobbyData::GetPlayer(const QString& uid) const
{
    const auto found = std::find_if(players.cbegin(), players.cend(), [&uid](const Friend& player) { return player.uid == uid; });
    return found == players.cend() ? nullptr : &*found;
}
