#pragma once
enum class ItemType;

class ITrophyRoadItemEvent
{
public:
    virtual ~ITrophyRoadItemEvent() = default;
    virtual bool OnTrophyRoadItemClaimClicked(int uid, ItemType itemType) = 0;      // true: the step is being claimed now
};
