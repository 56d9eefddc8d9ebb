#include "versus/attack/VersusUseBoosterSlotLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void VersusUseBoosterSlotLayout::SetDefault()
{
    Fill(NO_BOOSTER, false, false);
}

void VersusUseBoosterSlotLayout::SetActiveSlot()
{
    Fill(NO_BOOSTER, true, false);
    cgActiveBoosterSlotBg.SetAlpha(0);
    Tween::Alpha(cgActiveBoosterSlotBg, 1, 0.15);
}

void VersusUseBoosterSlotLayout::SetBooster(int boosterId)
{
    Fill(boosterId, false, false);
}

void VersusUseBoosterSlotLayout::SetSkipped()
{
    Fill(NO_BOOSTER, false, true);
}

void VersusUseBoosterSlotLayout::Fill(int boosterId, bool isActive, bool isSkipped)
{
    mBoosterId = boosterId;
    cgActiveBoosterSlotBg.SetActive(isActive);
    goSkippedBoosterSlotBg.SetActive(isSkipped);
    goBooster.SetActive(boosterId != NO_BOOSTER);
    if (boosterId != NO_BOOSTER)
        imgBooster.SetSprite(AppContent::GetBoosterSprite(boosterId));
}

QML_CLASS(VersusUseBoosterSlotLayout)
#include "moc_VersusUseBoosterSlotLayout.cpp"
