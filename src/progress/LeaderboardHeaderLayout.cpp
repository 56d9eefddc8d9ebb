#include "progress/LeaderboardHeaderLayout.h"
#include "core/Constants.h"
#include "core/Strings.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "protocol/LeaderboardData.h"

namespace {
constexpr double LAST_MINUTE = 60 + 0.5;        // which is a whole one until the end; time goes on before it becomes a text
}

void LeaderboardHeaderLayout::SetData(const LeagueData& leagueData)
{
    txtTitle.SetText(GetString(Strings::MAIN_PAGE_LEADERBOARD_HEADER_TITLE, LocalizationManager::GetLeagueString(int(leagueData.league))));
    remainingTimeContainer.SetActive(leagueData.active);
    const double end = Clock::FromServer(leagueData.time), now = Clock::GetEpochTimeSec();
    const double shown = end > now ? qMax(end, now + LAST_MINUTE) : end;
    txtReminingTime.SetText(GetString(Strings::MAIN_PAGE_LEADERBOARD_REMAINING_TIME_LABEL, Constants::SetRemainingTimeText(shown)));
}

QML_CLASS(LeaderboardHeaderLayout)
#include "moc_LeaderboardHeaderLayout.cpp"
