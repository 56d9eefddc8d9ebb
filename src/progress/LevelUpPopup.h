#pragma once
#include "app/UnseenGain.h"
#include "core/Popup.h"
#include "engine/Tween.h"
#include "protocol/Reward.h"

class AvatarView;
struct Level;
struct LevelUpData;

// A new level and what it brings. The player owns the reward already; when he collects it here, he sees it fly into the header.
class LevelUpPopup : public Popup<LevelUpPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open(const LevelUpData& levelUp);
    LevelUpPopup* SetData(const Level& newLevel, const Reward& reward);

    void Show(double time = 0.4) override;

protected:
    void SetListeners() override;
    void OnHide() override;
    void Draw(double shown) override;

private:
    void CollectRewards();

    View imgLight{this, "imgLight"};
    View mParticleContainer{this, "mParticleContainer"};
    Widget<AvatarView> avatar{this, "avatar"};
    View imgLevelBackground{this, "imgLevelBackground"};
    Label txtLevelCount{this, "txtLevelCount"};
    Slider imgLevelProgress{this, "imgLevelProgress"};
    View rewardContainer{this, "rewardContainer"};
    Image imgReward{this, "imgReward"};
    Label txtRewardCount{this, "txtRewardCount"};
    Button btnCollectRewards{this, "btnCollectRewards"};

    Reward mRewardData;
    std::optional<UnseenGain> mUnseen;
    TweenId mGrowth = 0;
    bool mIsClosing = false;
    bool isCollectingRewardAnimation = false;
};
