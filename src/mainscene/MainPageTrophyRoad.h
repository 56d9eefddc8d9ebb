#pragma once
#include "core/BaseLayout.h"
#include "protocol/DeltaCurrencyData.h"

struct TrophyRoadItemData;

// The way from one step of the trophy road to the next, which the player's best trophy count has gone, and the reward there.
class MainPageTrophyRoad : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void RefreshTrophyBar();                                    // without the trophies that are still to be played back
    void TrophyBarAnim(const DeltaCurrencyData& dcd);           // counts them in
    void RefreshTrophyRoadRewardImage();

    Button btnTrophyRoad{this, "btnTrophyRoad"};
    Image imgTrophyRoadTrophy{this, "imgTrophyRoadTrophy"};

private:
    struct Way
    {
        int from = 0, to = 0;
        double Fill(double trophies) const;
    };
    static Way GetWay();
    void Draw(const Way& way, int trophies);
    void SetClaimable(bool isClaimable);

    Label txtTrophyBar{this, "txtTrophyBar"};
    Slider rtTrophyBar{this, "rtTrophyBar"};
    View btnClaimTrophyRoadReward{this, "btnClaimTrophyRoadReward"};
    View trophyRoadBarLight{this, "trophyRoadBarLight"};
    Label txtTrophyRoadNextReward{this, "txtTrophyRoadNextReward"};
    Image imgTrophyRoadNextReward{this, "imgTrophyRoadNextReward"};
};
