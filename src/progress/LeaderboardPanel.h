#pragma once
#include "core/Panel.h"
#include "ui/TabView.h"

class LeaderboardHeaderLayout;
class LeaderboardTabLayout;

// The player's league and the best of the world.
class LeaderboardPanel : public Panel<LeaderboardPanel>, public ITabViewEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open() { Create()->SetCancelable(true)->Show(); }
    void OnTabSelected(int index) override;

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void ShowLeague();
    void ShowWorld();
    void OnTime();
    void OnProfile();

    Widget<LeaderboardHeaderLayout> mLeaderboardHeaderLayout{this, "mLeaderboardHeaderLayout"};
    Widget<TabView> tabView{this, "tabView"};
    Widget<LeaderboardTabLayout> leagueContainer{this, "leagueContainer"};
    Widget<LeaderboardTabLayout> globalContainer{this, "globalContainer"};
    View noLeagueContainer{this, "noLeagueContainer"};
    Button btnPlay{this, "btnPlay"};
    Button btnOpenLeagues{this, "btnOpenLeagues"};
    int mSelectedTab = 0;
    double mEndedSeason = 0;            // end of the season after which a new table was asked for; 0: none was
    bool mIsSeasonNew = false;          // a new season has begun; the profile will tell whether the old one has a result
};
