#pragma once
#include "progress/BaseLeaderboardLayout.h"

class AvatarView;

// A larger card for one of a leaderboard's three best players, with the amount of that player's reward.
class LeaderboardMemberOfTop3Layout : public BaseLeaderboardLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const TopListUser& data);

private:
    Widget<AvatarView> imgProfile{this, "imgProfile"};
    Label txtNickname{this, "txtNickname"};
    View mCoinContainer{this, "mCoinContainer"};
    Label txtCoinsCount{this, "txtCoinsCount"};             // trophies won in this season
    View mTrophyContainer{this, "mTrophyContainer"};
    Label txtTrophyCount{this, "txtTrophyCount"};
    Label txtRewardAmount{this, "txtRewardAmount"};
};
