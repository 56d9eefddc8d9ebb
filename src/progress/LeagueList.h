#pragma once
#include "protocol/LeaderboardData.h"
#include "protocol/SharedEnums.h"
#include <variant>

// Stands between two zones of a league table.
struct LeagueListPromotionTitleData
{
    QString title;
    bool isUp = false;                  // true: players above this title move up; false: players below it move down
};

// What a range of places earns.
struct LeagueListRewardData
{
    std::pair<int, int> userRange;      // the first and the last place, from 1
    int coinCount = 0;
    CurrencyType currencyType{};
};

using LeaderboardRow = std::variant<TopListUser, LeagueListPromotionTitleData, LeagueListRewardData>;

// How a league table shows, in the leaderboard and after a match.
namespace LeagueList {
constexpr int PODIUM = 3;

// The players from place `first` on, counted from 0, with their zones and rewards, and the titles between the zones.
QList<LeaderboardRow> Create(const LeagueData& league, int first = 0);
QList<TopListUser> CreatePodium(const LeagueData& league);         // the best three, who have rewards of their own
UserPromotionType GetZone(const LeagueData& league, int place);    // place: from 0
}
