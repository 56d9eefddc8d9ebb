#pragma once
#include "protocol/Friend.h"
#include "protocol/LeagueReward.h"

enum class UserPromotionType { IDLE, DOWN, UP };
enum class LeaderboardListType { GLOBAL, MY_LEAGUE, FRIENDS };

// One row of a leaderboard or of the league table.
struct TopListUser
{
    QString uid;
    int trophy = 0;
    int delta_trophy = 0;                               // won in this league season
    int rank = 0;                                       // from 0
    std::optional<Friend> profile;

    // Set by the screens.
    UserPromotionType userPromotionType = UserPromotionType::IDLE;
    LeaderboardListType leaderboardListType = LeaderboardListType::GLOBAL;
    Reward reward;                                      // what the place earns

    static const RecordFields& Fields();
};

// The league table in which the signed-in player stands.
struct LeagueData
{
    bool active = false;                                // a season runs and the player takes part
    LeagueType league = LeagueType::NONE;
    int promotion = 0;                                  // places from the top that go up
    int relegation = 0;                                 // places from the bottom that go down
    double time = 0;                                    // server time at which the season ends
    QList<TopListUser> data;

    // Adds to one player's trophies of this season, and sorts the table. `updateRank`: also renumbers the ranks.
    void IncrementTrophy(const QString& uid, int deltaTrophy, bool updateRank);
    // Moves a player as near to `place` as possible without passing anybody who has won more or fewer trophies this season.
    void MoveAmongEquals(const QString& uid, int place);
    static const RecordFields& Fields();
};

struct LeaderboardData
{
    QList<TopListUser> topList;
    QList<TopListUser> friendsList;
    LeagueData leagueData;

    void Clean();                                       // drops rows without a profile
    void Sort();
};
