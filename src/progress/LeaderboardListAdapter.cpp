#include "progress/LeaderboardListAdapter.h"
#include "progress/LeaderBoardItemLayout.h"
#include "progress/LeagueListPromotionTitleLayout.h"
#include "progress/LeagueListRewardItemLayout.h"

PoolObjectType LeaderboardListAdapter::KindOf(const LeaderboardRow& row) const
{
    constexpr PoolObjectType KINDS[]{PoolObjectType::LEADERBOARD_ITEM, PoolObjectType::LEADERBOARD_PROMOTION_TITLE_ITEM, PoolObjectType::LEADERBOARD_REWARD_ITEM};
    return KINDS[row.index()];
}

void LeaderboardListAdapter::Fill(const View& view, const LeaderboardRow& row)
{
    if (const auto* user = std::get_if<TopListUser>(&row)) {
        const Widget<LeaderBoardItemLayout> item(view);
        item->AddListener(mListener);
        item->SetData(*user);
    } else if (const auto* title = std::get_if<LeagueListPromotionTitleData>(&row)) {
        Widget<LeagueListPromotionTitleLayout>(view)->SetData(*title);
    } else {
        Widget<LeagueListRewardItemLayout>(view)->SetData(std::get<LeagueListRewardData>(row));
    }
}

void LeaderboardListAdapter::Leave(const View& view)
{
    if (auto* item = qobject_cast<LeaderBoardItemLayout*>(view.Item()); item && item->IsMine())
        item->SetViewOut();
}
