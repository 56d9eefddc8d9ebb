#pragma once
#include "engine/Views.h"

struct TrophyRoadItemData;

// The views that show the reward of a trophy road's step, wherever it stands: a member of the layout that has them in its
// template, most of them in a TrophyRoadRewardBox.
class TrophyRoadReward
{
public:
    explicit TrophyRoadReward(ViewOwner* owner);
    void SetData(const TrophyRoadItemData& step, bool isClaimable) const;

private:
    Label txtContent;               // name or amount
    Label txtDesc;                  // kind
    Image imgContent;
    View imgMasked;                 // over an avatar that is still locked
    View mEmotePackImages;          // as many as may show
};
