#include "boosters/BoosterSlotsLayout.h"
#include "app/AppConfig.h"
#include "app/AppMatches.h"
#include "boosters/AutoBoosterLayout.h"
#include "boosters/BoosterLayout.h"
#include "boosters/TurnLimits.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"

namespace {
constexpr int OFFERED_IN_SCRIPT = 4;

// Boosters that need fewer trophies come first; of those that need the same number, obstacles do.
QList<BoosterData> GetBoostersOfPhase()
{
    QList<BoosterData> boosters = AppConfig::Instance()->GetBoostersData().boosters;
    boosters.removeIf([](const BoosterData& booster) { return booster.IsInstantBooster() || booster.Costs().isEmpty(); });
    const auto order = [](const BoosterData& booster) { return std::tuple(booster.BoosterUnlockTrophy(), booster.GetBoosterType().IsPositive(), booster.id); };
    std::stable_sort(boosters.begin(), boosters.end(), [order](const BoosterData& a, const BoosterData& b) { return order(a) < order(b); });
    return boosters;
}
}

void BoosterSlotsLayout::AddListener(IBoosterEvent* listener)
{
    for (const auto& slot : mBoosterLayouts)
        slot->AddListener(listener);
}

void BoosterSlotsLayout::ResetUI()
{
    for (const auto& slot : mBoosterLayouts)
        slot->ResetUI();
}

void BoosterSlotsLayout::PrepareBoosters(bool isTutorialMatch)
{
    const QList<BoosterData> boosters = GetBoostersOfPhase();
    const auto& match = AppMatches::Instance()->GetMatchData();
    const int offered = match && match->isScripted ? OFFERED_IN_SCRIPT : int(boosters.size());
    mShown.clear();
    for (int i = 0; i < mBoosterLayouts.size(); ++i) {
        const auto& slot = mBoosterLayouts[i];
        slot.SetActive(i < boosters.size());
        if (i >= boosters.size())
            continue;
        slot->SetUnSelected();
        slot->SetTutorialAvailable(i >= offered);
        slot->SetData(boosters[i], isTutorialMatch);
        mShown.append(slot.Get());
    }
    mAutoBoosterLayout->SetData({mShown.cbegin(), mShown.cend()});
}

void BoosterSlotsLayout::OnReconnection(const Player& me)
{
    const UsedBoostersByType& used = me.used_boosters_by_type;
    for (BoosterLayout* slot : std::as_const(mShown))
        slot->OnReconnection(slot->GetBoosterType().IsObstacle() ? used.obstacle : used.booster);
    mAutoBoosterLayout->RefreshLayout();
}

void BoosterSlotsLayout::OnBoughtBooster(const BoosterType& boosterType)
{
    for (BoosterLayout* slot : std::as_const(mShown))
        slot->OnBoughtBooster(boosterType);
}

void BoosterSlotsLayout::CheckBoostersInteractable(const Player& me)
{
    for (BoosterLayout* slot : std::as_const(mShown)) {
        if (TurnLimits::HasUsedAll(me) || (slot->GetBoosterType().IsPositive() && TurnLimits::HasTakenAllPositives(me)))
            slot->SetInteractable(false);
    }
    mAutoBoosterLayout->RefreshLayout();
}

void BoosterSlotsLayout::RefreshPrices()
{
    for (BoosterLayout* slot : std::as_const(mShown))
        slot->PrepareCost(false);
    mAutoBoosterLayout->RefreshLayout();
}

BoosterLayout* BoosterSlotsLayout::GetBoosterLayout(int boosterId) const
{
    const auto* slot = Extension::Find(mShown, [boosterId](const BoosterLayout* one) { return one->GetBoosterData().id == boosterId; });
    return slot ? *slot : nullptr;
}

QML_CLASS(BoosterSlotsLayout)
#include "moc_BoosterSlotsLayout.cpp"
