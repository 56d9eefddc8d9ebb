/*
 * Describes a stored lobby message and finds lobby players by uid.
 */
#include "protocol/LobbyData.h"
#include "core/Extension.h"

FIELDS(LobbyMessage, uid, type, text, msg_id)

const Friend* LobbyData::GetPlayer(const QString& uid) const
{
    // The result points into `players`, so a change to that list can invalidate it; null means no
    // such player.
    return Extension::Find(players, &Friend::uid, uid);
}
