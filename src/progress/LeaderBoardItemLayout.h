#pragma once
#include "core/BaseLayout.h"
#include "protocol/LeaderboardData.h"

class AvatarView;
class LeaderBoardItemLayout;

// What the rows and cards of a leaderboard tell their screen.
class ILeaderBoardItemEvent
{
public:
    virtual ~ILeaderBoardItemEvent() = default;
    virtual void OnLeaderboardItemClicked(const QString& uid) = 0;
    virtual void OnMyItemInit(LeaderBoardItemLayout* itemLayout) = 0;       // a row shows the player from now on
    virtual void OnMyItemOut() = 0;                                         // it does so no more
    virtual void OnBoxClicked(const TopListUser& data, const View& imgBox) = 0;
};

// A player's row. In a league it shows what he has won in this season and the reward of his place.
class LeaderBoardItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const TopListUser& data);
    void UpdateUI(const TopListUser& data);         // the same player at another place
    // He climbs from his rank to this one, counted from 0, while his gain grows. UpdateUI then shows his new zone.
    void AnimateDeltaTrophyAndRank(int newRank, int deltaTrophy, double time);

    LeaderBoardItemLayout* AddListener(ILeaderBoardItemEvent* listener);
    const TopListUser& GetData() const { return mData; }
    bool IsMine() const { return mData.profile && mData.profile->IsMyPlayer(); }
    void SetViewOut();

protected:
    void SetListeners() override;

private:
    Button btnItem{this, "btnItem"};
    View imgBandBg{this, "imgBandBg", View::MAY_MISS};
    Label txtRank{this, "txtRank"};
    Widget<AvatarView> avatar{this, "avatar"};
    Label txtUsername{this, "txtUsername"};
    View mCoinContainer{this, "mCoinContainer"};
    Label txtCoinsCount{this, "txtCoinsCount"};             // the season's gain
    View mTrophyContainer{this, "mTrophyContainer"};
    Label txtTrophyCount{this, "txtTrophyCount"};
    Button imgBox{this, "imgBox"};
    ILeaderBoardItemEvent* mListener = nullptr;
    TopListUser mData;
};
