/*
 * Keeps the two ranked lists in order on the client and renumbers their rows from 0 after a
 * change. Sorting is stable, so players with equal trophies keep their order. `LeagueData` changes
 * one player's standing in the table. `MoveAmongEquals()` then places that player within a tie,
 * which needs the table to be sorted by season trophies already, as `IncrementTrophy()` leaves it.
 */
#include "protocol/LeaderboardData.h"
#include "core/Extension.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"
#include <algorithm>

FIELDS(TopListUser, uid, trophy, delta_trophy, rank, profile)
FIELDS(LeagueData, active, league, promotion, relegation, time, data)

namespace {
void UpdateRanks(QList<TopListUser>& rows)
{
    for (qsizetype i = 0; i < rows.size(); ++i)
        rows[i].rank = int(i);
}

// Best first.
void SortBy(QList<TopListUser>& rows, int TopListUser::* trophies)
{
    // The member pointer lets one function sort by total trophies or by season trophies.
    std::stable_sort(rows.begin(), rows.end(), [&](const TopListUser& a, const TopListUser& b) { return a.*trophies > b.*trophies; });
    UpdateRanks(rows);
}
}

// An unknown uid changes no trophies, but the table is still sorted. Ties go by the ranks from
// before the call: if B with 20 trophies and rank 1 gains 10 and meets A with 30 and rank 0, A
// stays ahead. Without `updateRank` the rows move but keep their old numbers, so a later call
// still breaks ties by them.
void LeagueData::IncrementTrophy(const QString& uid, int deltaTrophy, bool updateRank)
{
    if (TopListUser* row = Extension::Find(data, &TopListUser::uid, uid))
        row->delta_trophy += deltaTrophy;
    std::stable_sort(data.begin(), data.end(), [](const TopListUser& a, const TopListUser& b) {
        return a.delta_trophy != b.delta_trophy ? a.delta_trophy > b.delta_trophy : a.rank < b.rank;
    });
    if (updateRank)
        UpdateRanks(data);
}

void LeagueData::MoveAmongEquals(const QString& uid, int place)
{
    const auto me = std::find_if(data.begin(), data.end(), [&](const TopListUser& row) { return row.uid == uid; });
    if (me == data.end())
        return;
    // Binary search for the block of rows with the player's trophy count, hence the need for
    // descending order. With 50, 40, 40, 40, 10 and a player on 40, the block covers indexes 1 to
    // 3: place 0 becomes 1, and place 9 becomes 3.
    const auto [first, end] = std::equal_range(data.begin(), data.end(), *me, [](const TopListUser& a, const TopListUser& b) { return a.delta_trophy > b.delta_trophy; });
    data.move(me - data.begin(), qBound(first - data.begin(), qsizetype(place), end - data.begin() - 1));
    UpdateRanks(data);
}

void LeaderboardData::Clean()
{
    // Removing rows leaves gaps in the ranks, since nothing is renumbered here. `friendsList`
    // stays as it is.
    for (QList<TopListUser>* rows : {&topList, &leagueData.data})
        rows->removeIf([](const TopListUser& user) { return !user.profile; });
}

void LeaderboardData::Sort()
{
    if (leagueData.active)
        SortBy(leagueData.data, &TopListUser::delta_trophy);

    // Only near the top: further down the list has gaps, so that the player's new rank can't be counted.
    const QString uid = ClientState::Current().GetMyUser().uid;
    // If the player has no row, the top list keeps the order and ranks it came with.
    if (const TopListUser* me = Extension::Find(topList, &TopListUser::uid, uid); me && me->rank <= 50)
        SortBy(topList, &TopListUser::trophy);
}
