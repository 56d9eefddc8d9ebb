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
    virtual void OnMyItemOut() = 0;                                         // it does so no more
    virtual void OnBoxClicked(const TopListUser& data, const View& imgBox) = 0;
};

// A player in a leaderboard: a tap opens his profile, one on the box tells what his place earns.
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
    void ShowBox(bool isShown);             // without a reward its place stays empty

    ILeaderBoardItemEvent* mListener = nullptr;
    TopListUser mData;

private:
    Button btnProfile{this, "btnProfile"};
    Button imgBox{this, "imgBox"};
};
