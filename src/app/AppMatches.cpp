/*
 * Holds the current match, its phase, the lobby, the match history and the leaderboard, and
 * updates them from server messages and from the screens. Setters store the new value before they
 * send an event, so listeners can read it back from here. After a match the leaderboard is
 * corrected locally, and the player's earlier league place is kept until someone takes it.
 */
#include "app/AppMatches.h"
#include "app/AppConfig.h"
#include "app/AppEvents.h"
#include "app/AppPlayer.h"
#include "app/EnergyTimerManager.h"
#include "core/BaseUtilityController.h"
#include "core/Extension.h"
#include "core/PreferenceHelper.h"
#include "engine/Clock.h"
#include "protocol/MatchMessages.h"
#include "protocol/WebSocketDataType.h"

void AppMatches::OnMatchCreated(const MatchCreatedResponse& reply)
{
    const MatchData match = reply.GetMatchData();
    User& user = AppPlayer::Instance()->GetMyUser();
    const Params& params = AppConfig::Instance()->GetParams();
    // Reads the total before it is raised below; the other way round, the first match would cost
    // energy.
    if (!match.isFriendly && user.totalMatchCount >= 1) {       // the very first match is free
        EnergyTimerManager::SpendDownTo(qMax(0, user.energyCount - params.energy_match_cost));
        EnergyTimerManager::Instance()->CheckEnergy();
    }
    CountMatch();
    mMatchHistoryData.clear();              // the stored list lacks this match, even if the player leaves it early
    ++user.totalMatchCount;
    mMatchData = std::make_shared<MatchData>(match);        // set here, since the game scene may still be loading
    SetCategoryType(match.category);
    mLastFriendlyBetType = match.friendlyBetType;
    if (mLobbyData)
        mLobbyData->appState = AppState::NOT_STARTED;       // a match that was on when the player joined the lobby is over
}

void AppMatches::OnPhase(const GameStateData& phase)
{
    // Set before SetGameStateData, whose event lets listeners look at it.
    mIsMatchOld = mIsReconnectingToGame;
    if (mMatchData) {
        mMatchData->state = phase.appState;
        mMatchData->gameState = phase.gameState;
        mMatchData->nextQuestion = phase.questionCount;
        mMatchData->updatedAt = phase.updatedTime;
    }
    SetGameStateData(phase);
}

// Counts the matches of this session. The player's record has its own count, which the server keeps.
void AppMatches::CountMatch()
{
    ++totalMatchCountAtSession;
}

// ---- What the screens change

void AppMatches::SetMatchData(const std::shared_ptr<MatchData>& data)
{
    mMatchData = data;
    mIsMatchOld = false;
}

void AppMatches::SetGameStateData(const std::optional<GameStateData>& data)
{
    // An empty value clears the phase silently; SetLobbyData treats the lobby in the same way.
    mGameStateData = data;
    if (data)
        AppEvents::GAME_STATE_DATA_CHANGED_EVENT.Send();
}

void AppMatches::SetLobbyData(const std::optional<LobbyData>& data)
{
    mLobbyData = data;
    if (data)
        AppEvents::LOBBY_DATA_CHANGED_EVENT.Send();
}

int AppMatches::GetLastSelectedCategoryType()
{
    // The remembered category may be absent from the configuration. Then category 1 takes its
    // place in memory, and the stored preference stays as it is.
    if (!AppConfig::Instance()->GetCategoryById(mLastSelectedCategoryId))
        mLastSelectedCategoryId = 1;
    return mLastSelectedCategoryId;
}

void AppMatches::SetCategoryType(int categoryId)
{
    mLastSelectedCategoryId = categoryId;
    PreferenceHelper::SetInt(PreferenceKey::LAST_SELECTED_CATEGORY_TYPE, categoryId);
}

void AppMatches::ResetDeltaCurrencyData()
{
    mDeltaCurrencyData.deltaTrophy = mDeltaCurrencyData.deltaBestTrophy = mDeltaCurrencyData.deltaCoin = mDeltaCurrencyData.deltaGem = 0;
}

void AppMatches::SetMatchHistoryData(QList<MatchHistory> history)
{
    // Newest first; matches with equal times keep the order in which they came.
    std::stable_sort(history.begin(), history.end(), [](const MatchHistory& a, const MatchHistory& b) { return a.created_at > b.created_at; });
    mMatchHistoryData = history;
}

void AppMatches::SetLeaderboardData(LeaderboardData data)
{
    data.Clean();
    // Compares with the held season, so it has to come before the new data replaces it.
    if (mLeaderboardData && mLeaderboardData->leagueData.time != data.leagueData.time)
        mLeaguePlace.reset();               // the place was that of another season
    mLeaderboardData = data;
}

void AppMatches::SortMyLeagueData(int deltaTrophy)
{
    // Friendly matches don't change the leaderboard.
    if (!mLeaderboardData || (mMatchData && mMatchData->isFriendly))
        return;
    if (mLeaderboardData->leagueData.active && Clock::FromServer(mLeaderboardData->leagueData.time) <= Clock::GetEpochTimeSec())
        BaseUtilityController::SendWebSocketData(WebSocketDataType::GET_LEADERBOARD_DATA_REQUEST);     // the season was over before the match
    const QString& uid = GetMyUser().uid;
    if (TopListUser* row = Extension::Find(mLeaderboardData->leagueData.data, &TopListUser::uid, uid); row && mLeaderboardData->leagueData.active) {
        // Keeps the place from before the first match since it was last taken: with rank 8 before
        // one match and 5 before the next, it stays 8. It is read before Sort, which may move the
        // row.
        mLeaguePlace = mLeaguePlace.value_or(row->rank);
        // League trophies stop at zero: 2 with a change of -5 gives 0.
        row->delta_trophy = qMax(0, row->delta_trophy + deltaTrophy);
    }
    if (TopListUser* row = Extension::Find(mLeaderboardData->topList, &TopListUser::uid, uid))
        row->trophy += deltaTrophy;
    mLeaderboardData->Sort();
}

int AppMatches::TakeLeaguePlace()
{
    // Taking the place also empties it, so a second call without a match between gives INT_MAX.
    return std::exchange(mLeaguePlace, {}).value_or(INT_MAX);      // a newcomer starts behind all others
}

void AppMatches::ShowMyLookInLeaderboard()
{
    const User& me = GetMyUser();
    if (!mLeaderboardData)
        return;
    // The player can have a row in both lists, each with its own profile or none.
    for (auto* rows : {&mLeaderboardData->topList, &mLeaderboardData->leagueData.data}) {
        if (TopListUser* row = Extension::Find(*rows, &TopListUser::uid, me.uid); row && row->profile)
            row->profile->customization = me.customization;
    }
}
