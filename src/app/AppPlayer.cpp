#include "app/AppPlayer.h"
#include "app/AppEvents.h"
#include "app/AppMatches.h"
#include "economy/EnergyTimerManager.h"

const User& AppPlayer::GetNobody()
{
    static const User sNobody;
    return sNobody;
}

User& AppPlayer::GetMyUser()
{
    static User sScratch;       // changes to nobody go nowhere
    return mMyUser ? *mMyUser : sScratch = {};
}

void AppPlayer::SetMyUser(const User& user, bool setHeaderInstant)
{
    UserDataChanged change;
    change.setValuesInstantly = setHeaderInstant;
    if (mMyUser) {
        change.oldUser.trophyCount = mMyUser->trophyCount;
        change.oldUser.gemCount = mMyUser->gemCount;
        change.oldUser.coinCount = mMyUser->coinCount;
        change.oldUser.ticketCount = mMyUser->ticketCount;
        change.oldUser.energyCount = mMyUser->energyCount;
    }
    mMyUser = user;
    change.newUser = *mMyUser;
    AppEvents::USER_DATA_CHANGED_EVENT.Send(change);

    AppMatches::Instance()->ShowMyLookInLeaderboard();
    EnergyTimerManager::Instance()->CheckEnergy();
}

void AppPlayer::ChangeBalances(const DeltaCurrencyData& delta)
{
    User& user = GetMyUser();
    user.trophyCount += delta.deltaTrophy;
    user.gemCount = qMax(0, user.gemCount + delta.deltaGem);
    user.coinCount = qMax(0, user.coinCount + delta.deltaCoin);
    user.ticketCount = qMax(0, user.ticketCount + delta.deltaTicket);
    user.energyCount = qMax(0, user.energyCount + delta.deltaEnergy);
    SetMyUser(user);
}
