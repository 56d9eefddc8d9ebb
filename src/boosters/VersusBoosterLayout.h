#pragma once
#include "boosters/BoosterSlotLayout.h"

// An obstacle for a duel. Several are picked before anything is paid, so each slot keeps a balance of its own and takes from it
// what the picks cost. Who can't pay is offered gems.
class VersusBoosterLayout : public BoosterSlotLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    using OnBoosterUsed = std::function<void(int spentCoinAmount, int spentGemAmount)>;

    void SetData(int simulatedCoin, int simulatedGem, const BoosterData& boosterData, OnBoosterUsed onBoosterUsedSimulated);
    void OnBoughtBooster(int boughtBoosterId);                      // called on every slot; only the bought one calls OnBoosterUsed
    void OnUserBalanceChanged(int deltaGem, int deltaCoin);
    void RefreshBalances();                                         // takes the player's real balances; call it before SetData

    int GetSimulatedCoinCount() const { return mCoinCount; }
    int GetSimulatedGemCount() const { return mGemCount; }
    static void OpenGemShop(int simulatedCoin, int simulatedGem);

protected:
    BoosterPrice Evaluate() const override;
    void OnBoosterClicked() override;
    View GetBubbleParent() override { return View(this); }

private:
    OnBoosterUsed mOnBoosterUsedSimulated;
    int mCoinCount = 0, mGemCount = 0;
};
