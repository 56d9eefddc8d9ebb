#pragma once
#include "core/BaseLayout.h"

class ProfileCardLayout;
class ProfilePanelHeadToHeadItem;
class TooltipPopup;
struct User;

// The first page of a profile: the player's card and his numbers; for another player also the score of the duels with him.
class ProfilePanelProfilePage : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user);

protected:
    void SetListeners() override;

private:
    Widget<ProfileCardLayout> profileCardLayout{this, "profileCardLayout"};
    Widget<ProfilePanelHeadToHeadItem> headToHeadItem{this, "headToHeadItem"};
    Label txtTrophyCount{this, "txtTrophyCount"};
    Label txtBestTrophyCount{this, "txtBestTrophyCount"};
    Label txtWinCount{this, "txtWinCount"};
    Label txtWinStreak{this, "txtWinStreak"};
    View goUserID{this, "goUserID"};
    Label txtUserID{this, "txtUserID"};
    Button btnCopyUserID{this, "btnCopyUserID"};
    QPointer<TooltipPopup> mTooltip;
};
