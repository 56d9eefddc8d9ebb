#pragma once
#include "core/BaseLayout.h"

struct Reward;

enum class ChestRewardLockState { LOCKED, CLAIMABLE, CLAIMED };

// One of the small chests of the day. A tap explains why it is closed, or shows what was in it.
class RewardChestLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static RewardChestLayout* Create(const View& parent) { return FromTemplate<RewardChestLayout>("Prefabs/Items/RewardChestLayout", parent); }
    void SetData(ChestRewardLockState state, int unlockScore);
    void SetReward(const Reward& reward);           // what was in it

protected:
    void SetListeners() override;

private:
    void OnRewardChestLayoutClicked();

    Button btnItem{this, "btnItem"};
    View goChest{this, "goChest"};
    View goClaimed{this, "goClaimed"};
    View goLocked{this, "goLocked"};
    View goReward{this, "goReward"};
    Image imgReward{this, "imgReward"};
    Label txtRewardAmount{this, "txtRewardAmount"};

    ChestRewardLockState mLockState = ChestRewardLockState::LOCKED;
    int mUnlockScore = 0;
};
