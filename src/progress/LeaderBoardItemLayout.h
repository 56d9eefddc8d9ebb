#pragma once
#include "progress/BaseLeaderboardLayout.h"

class AvatarView;

// A player's row. In a league it shows what he has won in this season and the reward of his place.
class LeaderBoardItemLayout : public BaseLeaderboardLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const TopListUser& data);
    void UpdateUI(const TopListUser& data);         // the same player at another place
    // He climbs from his rank to this one, counted from 0, while his gain grows. UpdateUI then shows his new zone.
    void AnimateDeltaTrophyAndRank(int newRank, int deltaTrophy, double time);
    void SetViewOut();

private:
    View imgBandBg{this, "imgBandBg", View::MAY_MISS};
    Label txtRank{this, "txtRank"};
    Widget<AvatarView> avatar{this, "avatar"};
    Label txtUsername{this, "txtUsername"};
    View mCoinContainer{this, "mCoinContainer"};
    Label txtCoinsCount{this, "txtCoinsCount"};             // the season's gain
    View mTrophyContainer{this, "mTrophyContainer"};
    Label txtTrophyCount{this, "txtTrophyCount"};
};
