/*
 * Applies the server's match and lobby messages to the application's state. A new match costs
 * energy and raises the match counts, its end records whether the player won, and lobby messages
 * update the owner or add an invitation.
 */
#include "app/App.h"
#include "core/Extension.h"
#include "economy/EnergyTimerManager.h"
#include "protocol/LobbyMessages.h"
#include "protocol/MatchMessages.h"

namespace {
constexpr int GOOD_TROPHY_GAIN = 3;     // more than this counts as a match won
}

void App::OnMatchCreated(const MatchCreatedResponse& reply)
{
    const MatchData match = reply.GetMatchData();
    User& user = GetMyUser();
    if (!match.isFriendly && user.totalMatchCount >= 1) {       // the very first match is free
        // Has to be tested before the energy is lowered. With a capacity of 10 and a cost of 2,
        // going from 10 to 8 sets the time to now, while going from 8 to 6 keeps the earlier time,
        // so a wait under way doesn't start again.
        if (user.energyCount >= GetParams().energy_capacity)
            user.lastEnergyAt = GetServerTime();
        user.energyCount = qMax(0, user.energyCount - GetParams().energy_match_cost);
        EnergyTimerManager::Instance()->CheckEnergy();
    }
    // Comes after the test above, which needs the count without this match; otherwise the first
    // one would cost energy.
    CountMatch();
    if (ScenesManager::Instance()->GetActiveScene() != Scenes::GAME)
        mMatchData = match;
}

void App::CountMatch()
{
    ++totalMatchCountAtSession;
    ++GetMyUser().totalMatchCount;
}

void App::OnGameOver(const GameEndResponse& reply)
{
    if (mMatchData)
        mMatchData->state = AppState::ENDED;
    for (const DeltaTrophyData& result : reply.players) {
        if (result.uid == GetMyUser().uid) {
            // A gain of 3 is not a win, 4 is.
            mLastGameWon = result.delta_trophy > GOOD_TROPHY_GAIN;
            return;
        }
    }
}

void App::OnOwnerChanged(const OwnerChangedResponse& reply)
{
    if (!mLobbyData)
        return;
    mLobbyData->ownerUid = reply.uid;
    SendEvent(LOBBY_DATA_CHANGED_EVENT);
}

void App::OnInvitedLobby(const InvitedLobbyResponse& reply)
{
    const Friend* from = mFriendsData.GetFriend(reply.from);
    if (!from)
        return;
    mNotifications.append({NotificationType::LOBBY_INVITE, Extension::ToVXCapital(GetString(Strings::NOTIFICATION_TITLE_INVITED_LOBBY)),
                           GetString(Strings::NOTIFICATION_INVITED_LOBBY, Extension::ToVXUpper(from->nickname)), reply.lobby});
    const Friend copy = *from;      // a listener may change the list
    SendEvent(NOTIFICATION_DATA_CHANGED_EVENT);
    SendEvent(INVITED_LOBBY_EVENT, copy);
}
