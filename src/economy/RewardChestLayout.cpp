#include "economy/RewardChestLayout.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/RewardLook.h"
#include "engine/QmlClass.h"
#include "ui/InfoBubbleLayout.h"

void RewardChestLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnItem, [this] { OnRewardChestLayoutClicked(); });
}

void RewardChestLayout::SetData(ChestRewardLockState state, int unlockScore)
{
    mLockState = state;
    mUnlockScore = unlockScore;
    goClaimed.SetActive(state == ChestRewardLockState::CLAIMED);
    goLocked.SetActive(state == ChestRewardLockState::LOCKED);
}

void RewardChestLayout::SetReward(const Reward& reward)
{
    goChest.SetActive(false);
    goReward.SetActive(true);
    imgReward.SetSprite(RewardLook::GetPile(reward));
    txtRewardAmount.SetText(QString::number(reward.amount));
}

void RewardChestLayout::OnRewardChestLayoutClicked()
{
    InfoBubbleLayout* bubble = InfoBubbleLayout::Create(GetSafeArea())->SetPosition(View(this))->SetClosingDelay(3)->SetMaxWidth(220);
    switch (mLockState) {
    case ChestRewardLockState::LOCKED:
        bubble->SetText(GetString(Strings::DAILY_CHEST_MINI_CHEST_LOCKED_INFO, Extension::Colorize(QString::number(mUnlockScore), QString("7D169D"))));
        break;
    case ChestRewardLockState::CLAIMABLE:
        bubble->SetText(GetString(Strings::DAILY_CHEST_MINI_CHEST_CLAIMABLE_INFO));
        break;
    case ChestRewardLockState::CLAIMED:
        bubble->SetText(GetString(Strings::DAILY_CHEST_MINI_CHEST_CLAIMED_INFO));
        if (goReward.IsActive())
            bubble->SetReward(imgReward.GetSprite(), txtRewardAmount.Text());
        break;
    }
    bubble->Show();
}

QML_CLASS(RewardChestLayout)
#include "moc_RewardChestLayout.cpp"
