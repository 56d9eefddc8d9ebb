/*
 * Sells duel obstacles against a simulated balance. A tap only reports the pick or opens the shop;
 * the balance and the counter change later, when OnBoughtBooster runs on every slot, and the slot
 * then prices itself for the next pick.
 */
#include "boosters/VersusBoosterLayout.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "app/AppVersus.h"
#include "engine/QmlClass.h"
#include "shop/ShopPopup.h"

void VersusBoosterLayout::SetData(int simulatedCoin, int simulatedGem, const BoosterData& boosterData, OnBoosterUsed onBoosterUsedSimulated)
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    mCoinCount = simulatedCoin;
    mGemCount = simulatedGem;
    mOnBoosterUsedSimulated = std::move(onBoosterUsedSimulated);
    // Counting goes on from the obstacles already used in this duel, so the price doesn't start
    // over.
    mBuyingCounter = match ? match->MyUsedObstaclesCount() : 0;
    Fill(boosterData, boosterData.GetVersusCosts());
}

void VersusBoosterLayout::RefreshBalances()
{
    mCoinCount = AppPlayer::Instance()->GetMyUser().coinCount;
    mGemCount = AppPlayer::Instance()->GetMyUser().gemCount;
}

BoosterPrice VersusBoosterLayout::Evaluate() const
{
    const bool isBeginner = AppPlayer::Instance()->GetMyUser().bestTrophyCount < AppConfig::Instance()->GetParams().v1_free_booster_trophy_threshold;
    return BoosterPrice::Of(mCosts, mBuyingCounter, mCoinCount, mGemCount, isBeginner && mBuyingCounter == 0);
}

void VersusBoosterLayout::OnBoughtBooster(int boughtBoosterId)
{
    if (IsLocked() || !IsSold())
        return;
    // The cost has to be read before Count moves on to the next one. A free pick takes nothing
    // from the balance but still counts.
    const CostData& cost = mCosts[mBuyingCounter];
    const int gems = !IsFree() && GetPrice().currency == CurrencyType::GEM ? GetPrice().amount : 0;
    int coins = !IsFree() && cost.currency == CurrencyType::COIN ? cost.amount : 0;
    // A cost of 100 coins with a price of 3 gems at a rate of 40 gives 100 - 120 = -20, and the
    // balance grows by 20 coins.
    if (coins > 0)          // gems make up for missing coins, and the change of the last gem comes back in coins
        coins -= gems * AppConfig::Instance()->GetParams().gem_coin_conversion_rate;
    mCoinCount -= coins;
    mGemCount -= gems;
    if (GetBoosterData().id == boughtBoosterId)
        mOnBoosterUsedSimulated(coins, gems);
    Count();
    PrepareCost(true);
}

void VersusBoosterLayout::OnUserBalanceChanged(int deltaGem, int deltaCoin)
{
    if (IsLocked())
        return;
    // Adding the change instead of taking the real balance keeps the picks already deducted.
    mGemCount += deltaGem;
    mCoinCount += deltaCoin;
    PrepareCost(true);
}

void VersusBoosterLayout::OnBoosterClicked()
{
    AnalyticsManager::Instance()->LogEvent("versus_booster_popup_booster_button_click", IsCanUse() ? GetBoosterType().GetDescription() : "not_enough_gem");
    if (IsCanUse())
        mListener->OnBoosterClicked(GetBoosterData().id, btnBooster);
    else
        OpenGemShop(mCoinCount, mGemCount);
}

void VersusBoosterLayout::OpenGemShop(int simulatedCoin, int simulatedGem)
{
    ShopPopup::OpenForGems()->OfferVideoAfterClose()->SimulateHeader(simulatedCoin, simulatedGem);
}

QML_CLASS(VersusBoosterLayout)
#include "moc_VersusBoosterLayout.cpp"
