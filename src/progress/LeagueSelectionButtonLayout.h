#pragma once
#include "core/BaseLayout.h"
#include "protocol/LeagueReward.h"

class TooltipPopup;

// One league, with what its winner earns.
class LeagueSelectionButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetLeague(LeagueType league);
    void SetData(VXContentType contentType, int amount);
    void SetSelected();                         // marks the player's own league

protected:
    void SetListeners() override;
    void OnUpdate() override;

private:
    void ShowTooltip();

    View imgBaseBg{this, "imgBaseBg"};
    Image imgLeague{this, "imgLeague"};
    Label txtLeagueName{this, "txtLeagueName"};
    Button btnReward{this, "btnReward"};
    View imgCoin{this, "imgCoin"};
    View imgGem{this, "imgGem"};
    Label txtAmount{this, "txtAmount"};

    VXContentType mContentType{};
    int mRewardAmount = 0;
    QPointer<TooltipPopup> mTooltipPopup;
};
