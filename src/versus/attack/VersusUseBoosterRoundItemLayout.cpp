#include "versus/attack/VersusUseBoosterRoundItemLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void VersusUseBoosterRoundItemLayout::SetData(int questionCount)
{
    txtCount1.SetText(QString::number(questionCount));
    txtCount2.SetText(QString::number(questionCount));
    mActiveSlot = 0;
    for (const auto& slot : mVersusUseBoosterSlotLayouts)
        slot->SetDefault();
    SetActiveRound(false);
}

void VersusUseBoosterRoundItemLayout::SetActiveRound(bool isActive)
{
    Tween::CancelAll(cgActiveRound.Item());
    cgActiveRound.SetActive(isActive);
    if (isActive) {
        cgActiveRound.SetAlpha(0);
        Tween::Alpha(cgActiveRound, 1, 0.15);
        SelectSlot(0);
    }
    mIsActiveRound = isActive;
    emit activeRoundChanged();
}

void VersusUseBoosterRoundItemLayout::SetBooster(int boosterId)
{
    mVersusUseBoosterSlotLayouts[mActiveSlot]->SetBooster(boosterId);
    SelectSlot(mActiveSlot + 1);
}

void VersusUseBoosterRoundItemLayout::SetSkip()
{
    while (!IsRoundComplete())
        mVersusUseBoosterSlotLayouts[mActiveSlot++]->SetSkipped();
    SetActiveRound(false);
}

void VersusUseBoosterRoundItemLayout::SelectSlot(int slot)
{
    mActiveSlot = slot;
    if (IsRoundComplete())
        SetActiveRound(false);
    else
        mVersusUseBoosterSlotLayouts[slot]->SetActiveSlot();
}

void VersusUseBoosterRoundItemLayout::Dip()
{
    Tween::CancelAll(rtCard.Item());
    rtCard.SetLocalPositionY(-10);
    Tween::MoveY(rtCard, 0, 0.2).Ease(QEasingCurve::OutBack);
}

QList<int> VersusUseBoosterRoundItemLayout::GetBoosterIds() const
{
    QList<int> ids;
    for (const auto& slot : mVersusUseBoosterSlotLayouts) {
        if (slot->GetBoosterId() != VersusUseBoosterSlotLayout::NO_BOOSTER)
            ids.append(slot->GetBoosterId());
    }
    return ids;
}

QML_CLASS(VersusUseBoosterRoundItemLayout)
#include "moc_VersusUseBoosterRoundItemLayout.cpp"
