/*
 * Prices a slot for the phase between two questions and keeps one selection shared by all slots.
 * Reconnection and purchases change the buying counter and then refresh the cost, while a tap is
 * only passed to mListener.
 */
#include "boosters/BoosterLayout.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr int SELECTED_BUTTON_BG_POSITION_DIFF = 10;
}

void BoosterLayout::SetData(const BoosterData& boosterData, bool isTutorialMatch)
{
    mIsTutorialMatch = isTutorialMatch;
    Fill(boosterData, boosterData.Costs());
}

BoosterPrice BoosterLayout::Evaluate() const
{
    const User& user = AppPlayer::Instance()->GetMyUser();
    // Below the trophy threshold the first booster of a kind is free: with a threshold of 100 and
    // a best of 80, paying starts at the second.
    const bool isBeginner = user.bestTrophyCount < AppConfig::Instance()->GetParams().first_booster_free_trophy_threshold;
    return BoosterPrice::Of(mCosts, mBuyingCounter, user.coinCount, user.gemCount, mIsTutorialMatch || (isBeginner && mBuyingCounter == 0));
}

void BoosterLayout::OnReconnection(int boughtCount)
{
    SetBuyingCounter(boughtCount);
    PrepareCost(false);
}

void BoosterLayout::OnBoughtBooster(const BoosterType& boughtBoosterType)
{
    if (IsLocked())
        return;
    if (boughtBoosterType.IsSameKindForCost(GetBoosterType()))
        Count();
    // Runs for other kinds too, because the price also depends on the balance.
    PrepareCost(true);
}

// ---- Selection

void BoosterLayout::OnBoosterClicked()
{
    if (IsCanUse())
        mListener->OnBoosterClicked(GetBoosterData().id, btnBooster);
}

void BoosterLayout::SetSelectedBooster()
{
    // The old slot must go first: SetUnSelected returns early once mSelectedBooster points
    // elsewhere, and that slot would stay raised.
    if (mSelectedBooster)
        mSelectedBooster->SetUnSelected();
    mSelectedBooster = this;
    ShowSelection();
}

void BoosterLayout::SetUnSelected()
{
    if (!IsSelected())
        return;
    mSelectedBooster = nullptr;
    ShowSelection();
}

void BoosterLayout::ShowSelection()
{
    Tween::CancelAll(rtBoosterBackground.Item());
    Tween::MoveY(rtBoosterBackground, IsSelected() ? -SELECTED_BUTTON_BG_POSITION_DIFF : 0, 0.3).Ease(QEasingCurve::InExpo);
    Refresh();
}

QML_CLASS(BoosterLayout)
#include "moc_BoosterLayout.cpp"
