#include "progress/LeagueList.h"
#include "app/AppConfig.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"

namespace {
// One reward for each place on the podium, and one for all other places. There may be fewer.
QList<Reward> GetRewards(const LeagueData& league)
{
    for (const League& known : AppConfig::Instance()->GetLeaguesConfigData().leagues) {
        if (known.id == int(league.league))
            return known.rewards;
    }
    return {};
}

LeagueListPromotionTitleData MakeTitle(const LeagueData& league, bool isUp)
{
    const QString next = LocalizationManager::GetLeagueString(int(league.league) + (isUp ? 1 : -1));
    return {LocalizationManager::GetString(Strings::MAIN_PAGE_LEADERBOARD_PROMOTION_TITLE, {next}), isUp};
}
}

UserPromotionType LeagueList::GetZone(const LeagueData& league, int place)
{
    if (place < league.promotion)
        return UserPromotionType::UP;
    return place >= league.data.size() - league.relegation ? UserPromotionType::DOWN : UserPromotionType::IDLE;
}

QList<TopListUser> LeagueList::CreatePodium(const LeagueData& league)
{
    const QList<Reward> rewards = GetRewards(league);
    QList<TopListUser> podium = league.data.first(qMin(PODIUM, int(league.data.size())));
    for (int place = 0; place < podium.size(); ++place) {
        podium[place].leaderboardListType = LeaderboardListType::MY_LEAGUE;
        podium[place].reward = rewards.value(place);
    }
    return podium;
}

QList<LeaderboardRow> LeagueList::Create(const LeagueData& league, int first)
{
    const Reward reward = GetRewards(league).value(PODIUM);
    QList<LeaderboardRow> rows;
    for (int place = first; place < league.data.size(); ++place) {
        TopListUser user = league.data[place];
        user.leaderboardListType = LeaderboardListType::MY_LEAGUE;
        user.userPromotionType = GetZone(league, place);
        user.reward = reward;
        rows.append(user);
    }
    if (rows.size() > 3 && league.promotion > 0 && league.league != LeagueType::GENIUS)
        rows.insert(qBound(0, league.promotion - first, int(rows.size())), MakeTitle(league, true));
    if (league.promotion + 1 < rows.size() && league.relegation > 0 && league.league != LeagueType::STUDENT)
        rows.insert(qMax(0, int(rows.size()) - league.relegation), MakeTitle(league, false));
    return rows;
}
