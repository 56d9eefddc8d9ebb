#pragma once
#include "engine/Views.h"

struct TrophyRoadItemData;

// The views that show the reward of a step of the trophy road. A layout that has them in its template makes this a member.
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
    View mEmotePackImages;          // the first emotes of a pack
};
