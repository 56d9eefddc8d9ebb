/*
 * Holds the signed-in player's record and announces its changes. Callers edit it through the
 * reference from GetMyUser() and then call TellMyUser(), or let ChangeMyUser() do both. Either way
 * ends in SetMyUser(), which restores a kept league result, sends the old and new balances and
 * refreshes what depends on the record.
 */
#include "app/AppPlayer.h"
#include "app/AppEvents.h"
#include "app/AppMatches.h"
#include "app/EnergyTimerManager.h"
#include "app/UnseenGain.h"
#include "core/PreferenceHelper.h"

namespace {
struct SeasonResult
{
    QString uid;
    std::optional<LeagueReward> reward;
    static const RecordFields& Fields();
};
FIELDS(SeasonResult, uid, reward)

// Keeps the season's result on the device: it comes with one profile only, and the player may leave before seeing it.
void KeepLeagueReward(User& user)
{
    const QString kept = PreferenceHelper::GetString(PreferenceKey::LEAGUE_REWARD);
    if (user.last_league_reward) {
        // SetMyUser() comes here at every change, so the text is written only if it differs from
        // the stored one.
        if (const QString result = ObjectExtension::VXToJson(SeasonResult{user.uid, user.last_league_reward}); result != kept)
            PreferenceHelper::SetString(PreferenceKey::LEAGUE_REWARD, result);
    } else if (const auto result = Json::Read<SeasonResult>(kept, JsonSource::STORED); result && result->uid == user.uid) {
        // A record without the result gets it back here until OnLeagueRewardShown() deletes the
        // key.
        user.last_league_reward = result->reward;
    }
}
}

const User& AppPlayer::GetNobody()
{
    static const User sNobody;
    return sNobody;
}

User& AppPlayer::GetMyUser()
{
    static User sScratch;       // nobody is signed in: changes are lost
    return mMyUser ? *mMyUser : sScratch = {};
}

void AppPlayer::ChangeMyUser(const std::function<void(User&)>& change, bool setHeaderInstant)
{
    change(GetMyUser());
    TellMyUser(setHeaderInstant);
}

void AppPlayer::TellMyUser(bool setHeaderInstant)
{
    SetMyUser(GetMyUser(), setHeaderInstant);
}

void AppPlayer::SetMyUser(const User& user, bool setHeaderInstant)
{
    mMyUser = user;
    KeepLeagueReward(*mMyUser);
    const auto& reward = mMyUser->last_league_reward;
    mUnseenLeagueReward = reward ? std::make_shared<UnseenGain>(GetGain(*reward), UnseenGain::LAST) : nullptr;
    UserDataChanged change;
    change.setValuesInstantly = setHeaderInstant;
    change.newUser = *mMyUser;
    // TellMyUser() passes the record already changed, so the old balances survive only in
    // mToldUser. Read it before the loop below overwrites it: with 100 coins told last and 120
    // now, the event carries both.
    change.oldUser = mToldUser;
    for (int User::* balance : {&User::trophyCount, &User::gemCount, &User::coinCount, &User::ticketCount, &User::energyCount})
        mToldUser.*balance = user.*balance;
    AppEvents::USER_DATA_CHANGED_EVENT.Send(change);

    AppMatches::Instance()->ShowMyLookInLeaderboard();
    EnergyTimerManager::Instance()->CheckEnergy();
}
