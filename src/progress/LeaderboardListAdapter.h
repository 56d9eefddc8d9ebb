#pragma once
#include "progress/LeagueList.h"
#include "ui/ListAdapter.h"

class ILeaderBoardItemEvent;

// The rows of a leaderboard: players, titles between the zones of a league, and what ranges of places earn.
class LeaderboardListAdapter : public ListAdapter<LeaderboardRow>
{
public:
    using ListAdapter::ListAdapter;
    void AddListener(ILeaderBoardItemEvent* listener) { mListener = listener; }

private:
    PoolObjectType KindOf(const LeaderboardRow& row) const override;
    void Fill(const View& view, const LeaderboardRow& row) override;
    void Leave(const View& view) override;

    ILeaderBoardItemEvent* mListener = nullptr;
};
