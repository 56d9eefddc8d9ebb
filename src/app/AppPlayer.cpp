#include "app/AppPlayer.h"
#include "app/AppEvents.h"
#include "app/AppMatches.h"
#include "app/UnseenGain.h"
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
    mMyUser = user;
    mUnseenLeagueReward = user.last_league_reward ? std::make_shared<UnseenGain>(GetGain(*user.last_league_reward), UnseenGain::LAST) : nullptr;
    UserDataChanged change;
    change.setValuesInstantly = setHeaderInstant;
    change.newUser = *mMyUser;
    change.oldUser = mToldUser;
    for (int User::* balance : {&User::trophyCount, &User::gemCount, &User::coinCount, &User::ticketCount, &User::energyCount})
        mToldUser.*balance = user.*balance;
    AppEvents::USER_DATA_CHANGED_EVENT.Send(change);

    AppMatches::Instance()->ShowMyLookInLeaderboard();
    EnergyTimerManager::Instance()->CheckEnergy();
}
