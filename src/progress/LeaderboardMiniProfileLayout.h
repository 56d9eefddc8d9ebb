#pragma once
#include "progress/BaseLeaderboardLayout.h"

class AvatarView;

// A player's card on the podium of a leaderboard, in front of the player's cover.
class LeaderboardMiniProfileLayout : public BaseLeaderboardLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const TopListUser& data, bool isLeague);

private:
    void ShowLook(const CustomizationData& customization);

    View imgCoverBack{this, "imgCoverBack"};
    Image imgCover{this, "imgCover"};
    Widget<AvatarView> avatar{this, "avatar"};
    Label txtNickname{this, "txtNickname"};
    Label txtLevel{this, "txtLevel"};                   // shows the place
    Label txtCurrencyCount{this, "txtCurrencyCount"};
};
