#pragma once
#include "progress/BaseLeaderboardLayout.h"

class AvatarView;

// A larger card for one of the best three, with the amount of his reward.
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
    Label txtCoinsCount{this, "txtCoinsCount"};             // the season's gain
    View mTrophyContainer{this, "mTrophyContainer"};
    Label txtTrophyCount{this, "txtTrophyCount"};
    Label txtRewardAmount{this, "txtRewardAmount"};
};
