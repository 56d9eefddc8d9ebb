#pragma once
#include "core/Panel.h"
#include "protocol/LeaderboardData.h"

class LeaderBoardItemLayout;

// After a match the player sees himself climb past the others of his league. It closes by itself.
class LeagueAnimPanel : public Panel<LeagueAnimPanel>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static LeagueAnimPanel* Create(const View& parent);
    // Among those who had as many trophies he starts from the place that he had then. onClose follows in any case, also when
    // there is no climb to be seen.
    static void Open(int deltaTrophy, int place, std::function<void()> onClose);

protected:
    void PrepareUi() override;
    void OnStart() override;

private:
    void CreateLeagueList();
    void AnimateRank();
    void MoveDown(int index, double delay);
    void OnArrived(int newRank);
    double CenterOn(const View& row) const;     // how far the list is then scrolled

    ScrollView mScroll{this, "mScroll"};
    View scrollContent{this, "scrollContent"};
    View leagueItemRef{this, "leagueItemRef"};
    View promotionItemRef{this, "promotionItemRef"};
    View rewardItemRef{this, "rewardItemRef"};

    LeagueData mTable;                          // as it was before the match, and then as it is
    int deltaTrophy = 0, mPlace = 0;
    double scrollHeight = 0;
    QList<View> allItems;
    Widget<LeaderBoardItemLayout> mMyItemLayout;
};
