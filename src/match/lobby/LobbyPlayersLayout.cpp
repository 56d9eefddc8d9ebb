/*
 * Shows the lobby's players in its seats and remembers whether this player is the owner and
 * whether no seat is left.
 */
#include "match/lobby/LobbyPlayersLayout.h"
#include "app/AppPlayer.h"
#include "engine/QmlClass.h"
#include "match/lobby/LobbyFriendProfileLayout.h"
#include "protocol/LobbyData.h"

void LobbyPlayersLayout::SetData(const LobbyData& lobby)
{
    mAmIOwner = lobby.IsOwner(AppPlayer::Instance()->GetMyUser().uid);
    mIsFull = lobby.players.size() >= mFriendItems.size();
    // Each seat is visited, so one that a player has left is freed.
    for (int i = 0; i < mFriendItems.size(); ++i) {
        if (i < lobby.players.size())
            mFriendItems[i]->SetData(lobby.players[i]);
        else
            mFriendItems[i]->Free();
    }
}

QML_CLASS(LobbyPlayersLayout)
#include "moc_LobbyPlayersLayout.cpp"
