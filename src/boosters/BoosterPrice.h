#pragma once
#include "protocol/BoosterData.h"

class View;

// What a booster costs the player now: the one rule by which every slot that sells boosters shows its price and lets itself be
// bought. It changes no balance.
struct BoosterPrice
{
    int amount = 0;                                 // exact, to compare and to add; the label shortens it
    CurrencyType currency = CurrencyType::COIN;
    bool isFree = false;                            // the slot says so in place of the amount
    bool isUsable = true;                           // free, or covered by the balance
    bool isPopping = false;                         // the price pops up after a purchase, if the booster is sold for coins and can be paid

    // `costs` has a price for each purchase; the last one stays. Without prices nothing is sold: hide the slot. Coins that are
    // missing are made up in gems, if there are enough of them.
    static BoosterPrice Of(const QList<CostData>& costs, int timesBought, int coins, int gems, bool isFree);
};

// Hears of taps on booster slots.
class IBoosterEvent
{
public:
    virtual ~IBoosterEvent() = default;
    virtual void OnBoosterClicked(int boosterId, const View& btnBoosterTransform) = 0;      // btnBoosterTransform: the booster's flight begins there
};
