#pragma once
#include "progress/BaseLeaderboardLayout.h"

class AvatarView;

// A player's row. In a league it shows the season's gain and the reward of the place.
class LeaderBoardItemLayout : public BaseLeaderboardLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const TopListUser& data);
    void UpdateUI(const TopListUser& data);         // call it when the player of this row has moved to another place
    // Counts the rank to `newRank`, from 0, and raises the gain by `deltaTrophy`. The new zone shows with the next UpdateUI.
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
