#include "progress/LevelUpPopup.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "economy/RewardLook.h"
#include "engagement/ReminderManager.h"
#include "engine/QmlClass.h"
#include "protocol/EconomyMessages.h"
#include "ui/AvatarView.h"

namespace {
constexpr double HEADER_ANIMATION = 4.5;
constexpr QSizeF WIDE_STAR{150, 150};           // for two digits

// Shows gems and coins as a pile.
Sprite GetPicture(const Reward& reward)
{
    switch (reward.content_type) {
    case VXContentType::GEM: return AppContent::GetShopGemSprites().value(0);
    case VXContentType::COIN: return AppContent::GetShopCoinSprites().value(1);
    default: return RewardLook::GetSprite(reward);
    }
}
}

void LevelUpPopup::Open(const LevelUpData& levelUp)
{
    Create()->SetData(levelUp.newLevel, levelUp.reward);
}

LevelUpPopup* LevelUpPopup::SetData(const Level& newLevel, const Reward& reward)
{
    mRewardData = reward;
    mUnseen.emplace(AppPlayer::GetGain(reward));
    avatar->SetData(AppPlayer::Instance()->GetMyUser().customization);
    const int points = newLevel.xp_comp + newLevel.xp_next;
    imgLevelProgress.SetValue(points > 0 ? double(newLevel.xp_comp) / points : 0);
    txtLevelCount.SetText(QString::number(newLevel.level));
    if (newLevel.level >= 10) {
        imgLevelBackground.SetWidth(WIDE_STAR.width());
        imgLevelBackground.SetHeight(WIDE_STAR.height());
    }
    rewardContainer.SetActive(reward.amount > 0);
    imgReward.SetSprite(GetPicture(reward));
    txtRewardCount.SetText(LocalizationManager::GetCultureInfo().toString(reward.amount));
    AnalyticsManager::Instance()->LevelUp(newLevel.level);
    return this;
}

void LevelUpPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnCollectRewards, [this] { CollectRewards(); });
}

void LevelUpPopup::CollectRewards()
{
    const DeltaCurrencyData gain = AppPlayer::GetGain(mRewardData);
    isCollectingRewardAnimation = !gain.IsEmpty();
    SendEvent(AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT, gain);
    Hide();
}

// ---- The box grows out of nothing, and then the light comes on

void LevelUpPopup::Show(double time)
{
    Popup::Show(time);
    rtBasePopupContainer.SetScale(0);
    rtBasePopupContainer.SetBlockRaycast(false);        // a finger that still taps answers must not press a button that grows under it
    imgLight.SetScale(0);
    mParticleContainer.SetScale(0);
    mGrowth = Tween::Scale(rtBasePopupContainer, 1, 0.4).Ease(QEasingCurve::OutBack).OnComplete([this] {
        rtBasePopupContainer.SetBlockRaycast(true);
        for (const View& feast : {imgLight, mParticleContainer})
            Tween::Scale(feast, 1, 0.4).Ease(QEasingCurve::OutQuint);
        Tween::Rotate(imgLight, -360, 30).Loop();
    });
}

void LevelUpPopup::Draw(double shown)
{
    const QPointF scale = rtBasePopupContainer.LocalScale();
    Popup::Draw(shown);
    if (!mIsClosing)
        rtBasePopupContainer.SetLocalScale(scale);
}

void LevelUpPopup::OnHide()
{
    Popup::OnHide();
    mIsClosing = true;
    Tween::Cancel(mGrowth);
    mUnseen.reset();
    ReminderManager::Instance()->OnReminderClosed(isCollectingRewardAnimation ? HEADER_ANIMATION : 0);
}

QML_CLASS(LevelUpPopup)
#include "moc_LevelUpPopup.cpp"
