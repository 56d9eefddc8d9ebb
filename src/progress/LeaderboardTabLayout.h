#pragma once
#include "engine/Tween.h"
#include "progress/LeaderBoardItemLayout.h"
#include "progress/LeaderboardListAdapter.h"

class LeaderboardMiniProfileLayout;
class TooltipPopup;

// One ranking: the best three on a podium, the others in a list below it. The podium folds away when the list is pushed up, and
// comes back when it is pulled down. While the player's own row is out of sight, a band at that edge shows it.
class LeaderboardTabLayout : public BaseLayout, public ILeaderBoardItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    // If only the order of the players has changed, the list stays where it was scrolled to.
    void SetData(const QList<TopListUser>& podium, const QList<LeaderboardRow>& rows, bool isLeague);

    void OnLeaderboardItemClicked(const QString& uid) override;
    void OnMyItemInit(LeaderBoardItemLayout* itemLayout) override { mMyItemLayout = Widget<LeaderBoardItemLayout>(View(itemLayout)); }
    void OnMyItemOut() override { mMyItemLayout = {}; }
    void OnBoxClicked(const TopListUser& data, const View& imgBox) override;

protected:
    void SetListeners() override;
    void OnUpdate() override;

private:
    void ShowBand(const QList<LeaderboardRow>& rows);
    void PlaceBand();
    bool IsMyRowAbove();
    void OnScrolled();
    void Fold(bool isCollapsed);

    View rtTop3PlayersContainer{this, "rtTop3PlayersContainer"};
    Widget<LeaderboardMiniProfileLayout> mFirstPlayerLayout{this, "mFirstPlayerLayout"};
    Widget<LeaderboardMiniProfileLayout> mSecondPlayerLayout{this, "mSecondPlayerLayout"};
    Widget<LeaderboardMiniProfileLayout> mThirdPlayerLayout{this, "mThirdPlayerLayout"};
    ScrollView srLeaderboard{this, "srLeaderboard"};
    LeaderboardListAdapter mLeaderboardListAdapter{this, "mLeaderboardListAdapter"};
    View rtMyProfileBand{this, "rtMyProfileBand"};
    Widget<LeaderBoardItemLayout> mBandItem{this, "mBandItem"};

    Widget<LeaderBoardItemLayout> mMyItemLayout;        // the row that shows the player, if there is one
    QPointer<TooltipPopup> mTooltipPopup;
    TweenId mFolding = 0;
    bool mIsCollapsed = false;
    bool mProfileClicked = false;
};
