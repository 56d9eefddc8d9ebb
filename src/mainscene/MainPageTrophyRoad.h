#pragma once
#include "core/BaseLayout.h"
#include "protocol/DeltaCurrencyData.h"

struct TrophyRoadItemData;

// The home page's button to the trophy road: a bar shows how close the player's best trophy count is to the road's next step, and a
// picture the reward of that step.
class MainPageTrophyRoad : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void RefreshTrophyBar();                                    // leaves out the trophies that have yet to fly into the bar
    void TrophyBarAnim(const DeltaCurrencyData& dcd);           // adds the trophies that have just flown into the bar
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
