/*
 * Shows one prize of the wheel: its rarity gives the slice's colour, the reward its picture and
 * amount. A new call replaces all three.
 */
#include "economy/WheelSlice.h"
#include "core/Constants.h"
#include "economy/RewardLook.h"
#include "engine/QmlClass.h"

namespace {
constexpr QColor COLORS[] = {Constants::BASE_TURQUOISE_COLOR, Constants::BASE_BLUE_COLOR, {112, 42, 255}};      // common, rare, very rare
}

void WheelSlice::SetReward(const Reward& reward)
{
    // The rarity serves as the index, so it must be 0, 1 or 2.
    imgSlice.SetColor(COLORS[int(Rarity(reward.rarity))]);
    imgReward.SetSprite(RewardLook::GetSprite(reward));
    txtRewardAmount.SetText(QString::number(reward.amount));
}

QML_CLASS(WheelSlice)
#include "moc_WheelSlice.cpp"
