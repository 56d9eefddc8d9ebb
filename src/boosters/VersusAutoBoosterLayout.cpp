/*
 * Lets a free obstacle compete at price 0 and hands the tapped choice to the listener.
 */
#include "boosters/VersusAutoBoosterLayout.h"
#include "boosters/VersusBoosterLayout.h"
#include "engine/QmlClass.h"

int VersusAutoBoosterLayout::GetCompetingPrice(const BoosterSlotLayout& slot) const
{
    return slot.IsFree() ? 0 : BaseAutoBoosterLayout::GetCompetingPrice(slot);
}

void VersusAutoBoosterLayout::SetAllowed(bool isAllowed)
{
    mIsAllowed = isAllowed;
    RefreshLayout();
}

void VersusAutoBoosterLayout::OnButtonClick()
{
    const auto* slot = static_cast<VersusBoosterLayout*>(mActiveBoosterLayout.data());
    // Checked before mIsCanUse, so a player who can't pay gets the shop even when that is false.
    if (!slot->IsCanUse())
        return VersusBoosterLayout::OpenGemShop(slot->GetSimulatedCoinCount(), slot->GetSimulatedGemCount());
    if (!mIsCanUse)
        return;
    ButtonClickAnimation();
    // A listener must have been added by now.
    mListener->OnAutoBoosterClicked(GetActiveBoosterId(), btnThis);
}

QML_CLASS(VersusAutoBoosterLayout)
#include "moc_VersusAutoBoosterLayout.cpp"
