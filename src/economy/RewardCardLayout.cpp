#include "economy/RewardCardLayout.h"
#include "economy/RewardLook.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double HALF_TURN = 0.175;
constexpr QColor GEM_COLOR{112, 42, 255}, OTHER_COLOR{8, 54, 224};
}

void RewardCardLayout::SetData(const Reward& reward)
{
    ShowReward(reward);
    SetVisibleImmediately(false);
}

void RewardCardLayout::ShowReward(const Reward& reward)
{
    imgRew.SetSprite(RewardLook::GetPile(reward));
    txtRewAmount.SetText(LocalizationManager::GetCultureInfo().toString(reward.amount));
    txtRewAmount.Parent().SetActive(reward.amount > 0);
    imgBg.SetColor(reward.content_type == VXContentType::GEM ? GEM_COLOR : OTHER_COLOR);
}

void RewardCardLayout::SetVisibleImmediately(bool visible)
{
    frontFaceContainer.SetActive(visible);
    backFaceContainer.SetActive(!visible);
}

void RewardCardLayout::SetVisible(bool visible, double delay, bool isQuiet)
{
    if (std::exchange(isAnimatingVisible, true))
        return;
    Tween::ScaleX(wholeCardContainer, 0, HALF_TURN).After(delay).OnComplete([this, visible, isQuiet] {
        SetVisibleImmediately(visible);
        if (!isQuiet)
            PlaySound(Audio::POPUP_OPEN);
        Tween::ScaleX(wholeCardContainer, 1, HALF_TURN).OnComplete([this] { isAnimatingVisible = false; });
    });
}

QML_CLASS(RewardCardLayout)
#include "moc_RewardCardLayout.cpp"
