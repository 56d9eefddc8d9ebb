#pragma once
#include "core/Panel.h"
#include "protocol/LeaderboardData.h"

class LeaderBoardItemLayout;

// Shows after a match how the player climbs past others in the league. It closes by itself.
class LeagueAnimPanel : public Panel<LeagueAnimPanel>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static LeagueAnimPanel* Create(const View& parent);
    // `place` is the player's place before the match, which can't be told from the trophies if others had as many. `onClose` is
    // called in any case, also when there is no climb to be seen.
    static void Open(int deltaTrophy, int place, std::function<void()> onClose);

protected:
    void PrepareUi() override;
    void OnStart() override;

private:
    void CreateLeagueList();
    void AnimateRank();
    void MoveDown(int index, double delay);
    void OnArrived(int newRank);
    double CenterOn(const View& row) const;     // the scroll offset at which this row is in the middle

    ScrollView mScroll{this, "mScroll"};
    View scrollContent{this, "scrollContent"};
    View leagueItemRef{this, "leagueItemRef"};
    View promotionItemRef{this, "promotionItemRef"};
    View rewardItemRef{this, "rewardItemRef"};

    LeagueData mTable;                          // as it was before the match, then as it is now
    int deltaTrophy = 0, mPlace = 0;
    double scrollHeight = 0;
    QList<View> allItems;
    Widget<LeaderBoardItemLayout> mMyItemLayout;
};
