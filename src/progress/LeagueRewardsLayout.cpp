#include "progress/LeagueRewardsLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/LeagueReward.h"

void LeagueRewardsLayout::SetData(const LeagueReward& reward)
{
    txtReward.SetText(QString::number(reward.amount));
    if (reward.type == CurrencyType::GEM || reward.type == CurrencyType::COIN) {
        const QList<Sprite> piles = (reward.type == CurrencyType::GEM ? AppContent::GetShopGemSprites() : AppContent::GetShopCoinSprites()).mid(1);
        imgReward.SetSprite(piles.value(reward.item_id, piles.value(0)));
    }
    Tween::CancelAll(mRewardLight.Item());
    Tween::Rotate(mRewardLight, -360, 30).Loop();
}

QML_CLASS(LeagueRewardsLayout)
#include "moc_LeagueRewardsLayout.cpp"
