#pragma once
#include "core/BaseLayout.h"
#include "protocol/Catalogues.h"

class ITrophyRoadItemEvent;

// One step of the trophy road: how far the player has come towards it, and whether its reward is locked, ready or taken. What
// the reward looks like is the subclass's matter. Its template has a TrophyRoadStep.
class BaseTrophyRoadItem : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    static double GetHeightOf(const TrophyRoadItemData& step);

    void SetBaseItemData(const TrophyRoadItemData& data);
    void AddListener(ITrophyRoadItemEvent* listener) { mListener = listener; }      // without a listener nothing can be claimed here
    const TrophyRoadItemData& GetItemData() const { return mData; }

protected:
    void SetListeners() override;

private:
    void UpdateUI();
    void AnimateGlow();
    void OnClaimClicked();
    void OpenReward();

    View imgBackground{this, "imgBackground"};
    View imgContentBg{this, "imgContentBg"};
    Label txtTrophy{this, "txtTrophy"};
    View txtClaim{this, "txtClaim"};
    View imgLock{this, "imgLock"};
    View imgClaimed{this, "imgClaimed"};
    View imgHighlighter{this, "imgHighlighter"};
    Slider rtBar{this, "rtBar"};                            // shows the player's present trophies, and rtBestTrophyBar the best count so far
    Slider rtBestTrophyBar{this, "rtBestTrophyBar"};
    Button btnClaim{this, "btnClaim"};
    Button btnInfo{this, "btnInfo"};
    ITrophyRoadItemEvent* mListener = nullptr;
    TrophyRoadItemData mData;
};
