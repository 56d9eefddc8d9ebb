/*
 * Applies incoming messages about the open lobby to mLobbyData and then sends
 * LOBBY_DATA_CHANGED_EVENT, so that listeners find the new state already in place. Without an open
 * lobby a message is dropped and no event goes out.
 */
#include "app/AppEvents.h"
#include "app/AppMatches.h"
#include "protocol/LobbyMessages.h"

// What happens in the private lobby that is open, whether or not it is on the screen.

namespace {
bool Remove(LobbyData& lobby, const QString& uid)
{
    return lobby.players.removeIf([&uid](const Friend& player) { return player.uid == uid; }) > 0;
}
}

void AppMatches::OnUserJoinedLobby(const UserJoinedLobbyResponse& reply)
{
    if (!mLobbyData)
        return;
    // A player who joins again replaces the old entry instead of being listed twice, and moves to
    // the end of the list.
    Remove(*mLobbyData, reply.data.uid);
    mLobbyData->players.append(reply.data);
    AppEvents::LOBBY_DATA_CHANGED_EVENT.Send();
}

void AppMatches::OnUserLeftLobby(const UserLeftLobbyResponse& reply)
{
    // A uid that isn't in the lobby changes nothing, so no event is sent.
    if (mLobbyData && Remove(*mLobbyData, reply.uid))
        AppEvents::LOBBY_DATA_CHANGED_EVENT.Send();
}

void AppMatches::OnOwnerChanged(const OwnerChangedResponse& reply)
{
    if (!mLobbyData)
        return;
    mLobbyData->ownerUid = reply.uid;
    AppEvents::LOBBY_DATA_CHANGED_EVENT.Send();
}

void AppMatches::OnLobbyCategoryChanged(const CategoryChangedResponse& reply)
{
    if (!mLobbyData)
        return;
    mLobbyData->categoryId = reply.id;
    AppEvents::LOBBY_DATA_CHANGED_EVENT.Send();
}

void AppMatches::OnLobbyBetChanged(const LobbyBetChangedResponse& reply)
{
    if (!mLobbyData)
        return;
    mLobbyData->betType = reply.bet;
    AppEvents::LOBBY_DATA_CHANGED_EVENT.Send();
}
