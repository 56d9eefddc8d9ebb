#include "progress/LeaderboardHeaderLayout.h"
#include "core/Constants.h"
#include "core/Strings.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "protocol/LeaderboardData.h"

namespace {
constexpr double LAST_MINUTE = 60 + 0.5;        // the label stays at one minute until the end; 0.5 s cover the time until the text is made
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
