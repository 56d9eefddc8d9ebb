#pragma once
#include "core/BaseLayout.h"
#include "protocol/LeaderboardData.h"

class LeaderBoardItemLayout;

// What the rows and cards of a leaderboard tell their screen.
class ILeaderBoardItemEvent
{
public:
    virtual ~ILeaderBoardItemEvent() = default;
    virtual void OnLeaderboardItemClicked(const QString& uid) = 0;
    virtual void OnMyItemInit(LeaderBoardItemLayout* itemLayout) = 0;       // a row shows the player from now on
    virtual void OnMyItemOut() = 0;                                         // no row shows the player any more
    virtual void OnBoxClicked(const TopListUser& data, const View& imgBox) = 0;
};

// A player in a leaderboard. A tap opens the profile; a tap on the box tells what this place earns.
class BaseLeaderboardLayout : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void AddListener(ILeaderBoardItemEvent* listener) { mListener = listener; }
    const TopListUser& GetData() const { return mData; }
    bool IsMine() const { return mData.profile && mData.profile->IsMyPlayer(); }

protected:
    void SetListeners() override;
    void ShowBox(bool isShown);             // a box without a reward keeps its place, but isn't drawn

    ILeaderBoardItemEvent* mListener = nullptr;
    TopListUser mData;

private:
    Button btnProfile{this, "btnProfile"};
    Button imgBox{this, "imgBox"};
};
