#pragma once
#include "core/Panel.h"
#include "economy/MainHeaderLayout.h"

class LeagueSelectionButtonLayout;
enum class LeagueType;

// All leagues, from the first to the highest.
class LeaguesPanel : public Panel<LeaguesPanel>
{
    Q_OBJECT
    QML_ELEMENT

public:
    LeaguesPanel* SetData(LeagueType league);   // the player's league, or NONE

protected:
    void SetListeners() override;
    void PrepareUi() override;

private:
    Button btnClose{this, "btnClose"};
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    ViewList<Widget<LeagueSelectionButtonLayout>> mLeaguesSelectionButtonLayouts{this, "mLeaguesSelectionButtonLayouts"};
};
