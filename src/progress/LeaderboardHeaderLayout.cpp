#include "progress/LeaderboardHeaderLayout.h"
#include "core/Constants.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "protocol/LeaderboardData.h"

void LeaderboardHeaderLayout::SetData(const LeagueData& leagueData)
{
    txtTitle.SetText(GetString(Strings::MAIN_PAGE_LEADERBOARD_HEADER_TITLE, LocalizationManager::GetLeagueString(int(leagueData.league))));
    remainingTimeContainer.SetActive(leagueData.active);
    txtReminingTime.SetText(GetString(Strings::MAIN_PAGE_LEADERBOARD_REMAINING_TIME_LABEL, Constants::SetRemainingTimeText(Clock::FromServer(leagueData.time))));
}

QML_CLASS(LeaderboardHeaderLayout)
#include "moc_LeaderboardHeaderLayout.cpp"
