#pragma once
#include "core/Popup.h"
#include "protocol/LeagueReward.h"

class AvatarView;
class LeagueRewardsLayout;

// How the last season has ended for the player, who owns the reward already. The balances show it when this popup closes.
class LeaguePromotionPopup : public Popup<LeaguePromotionPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open(const LeagueReward& reward, std::function<void()> onComplete);
    LeaguePromotionPopup* SetData(const LeagueReward& reward, std::function<void()> onComplete);

    void HideImmediately(bool willItBeDestroyed = true) override;

protected:
    void SetListeners() override;
    void OnHide() override;

private:
    Label txtTitle{this, "txtTitle"};
    Label txtRewardInfo{this, "txtRewardInfo"};
    Label txtRank{this, "txtRank"};
    Label txtNickname{this, "txtNickname"};
    Widget<AvatarView> avatar{this, "avatar"};
    Widget<LeagueRewardsLayout> mLeagueRewardsLayout{this, "mLeagueRewardsLayout"};
    Button btnClaimRewards{this, "btnClaimRewards"};
    Label txtClaimRewards{this, "txtClaimRewards"};

    LeagueReward mLeagueReward;
    std::function<void()> mOnComplete;
};
