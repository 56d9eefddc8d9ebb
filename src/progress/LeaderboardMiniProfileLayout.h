#pragma once
#include "core/BaseLayout.h"
#include "protocol/LeaderboardData.h"

class AvatarView;
class ILeaderBoardItemEvent;

// A player's card on the podium of a leaderboard, on his cover.
class LeaderboardMiniProfileLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const TopListUser& data, bool isLeague);
    LeaderboardMiniProfileLayout* AddListener(ILeaderBoardItemEvent* listener);

protected:
    void SetListeners() override;

private:
    void ShowLook(const CustomizationData& customization);

    Button btnProfile{this, "btnProfile"};
    View imgCoverBack{this, "imgCoverBack"};
    Image imgCover{this, "imgCover"};
    Widget<AvatarView> avatar{this, "avatar"};
    Label txtNickname{this, "txtNickname"};
    Label txtLevel{this, "txtLevel"};                   // the place
    Label txtCurrencyCount{this, "txtCurrencyCount"};
    Button imgBox{this, "imgBox"};
    ILeaderBoardItemEvent* mListener = nullptr;
    TopListUser mData;
};
