// What a booster costs, and whether the player's balance covers it.
#include "boosters/BoosterPrice.h"
#include "fixture/HeldRecords.h"
#include <gtest/gtest.h>

// The balance picks the currency: the price stays in coins if they suffice, else the missing coins
// are asked for in gems, and if neither is enough the coin price comes back as not usable.
TEST(BoosterPrice, FollowsTheListTheBalanceAndWhatIsFree)
{
    HeldRecords client;
    // Of() takes no rate, so the params must hold one before the call. Here one gem stands for 100
    // coins.
    client.params = ParamsData(R"({"gem_coin_conversion_rate": 100})", 1);
    const auto costs = [](CurrencyType currency, const QList<int>& amounts) {
        QList<CostData> list;
        for (int amount : amounts)
            list.append({currency, amount});
        return list;
    };
    const auto COIN = CurrencyType::COIN, GEM = CurrencyType::GEM;
    // The number of earlier purchases picks the price: 0 gives 50, 1 gives 150, and from 2 on it
    // stays at 400.
    const QList<CostData> rising = costs(COIN, {50, 150, 400}), inGems = costs(GEM, {3});
    const struct
    {
        const char* name;
        QList<CostData> costs;
        int timesBought, coins, gems;
        bool isFree;
        int amount;
        CurrencyType currency;
        // saysFree is no echo of isFree: a price of 0 is free without it, and an empty list isn't
        // free even with it.
        bool saysFree, isUsable;
    } cases[] = {
        {"coins as many as needed",          rising,          0, 50,  0, false, 50,  COIN, false, true},
        {"the second one is dearer",         rising,          1, 150, 0, false, 150, COIN, false, true},
        {"the last price stays",             rising,          5, 400, 0, false, 400, COIN, false, true},
        {"one coin short, one gem",          rising,          1, 149, 1, false, 1,   GEM,  false, true},
        {"one coin short, no gem",           rising,          1, 149, 0, false, 150, COIN, false, false},
        {"short of just what two gems give", rising,          2, 200, 2, false, 2,   GEM,  false, true},
        {"one coin more needs a third gem",  rising,          2, 199, 2, false, 400, COIN, false, false},
        {"gems as many as needed",           inGems,          0, 0,   3, false, 3,   GEM,  false, true},
        {"coins don't make up for gems",     inGems,          0, 900, 2, false, 3,   GEM,  false, false},
        {"free without a balance",           rising,          0, 0,   0, true,  50,  COIN, true,  true},
        {"a price of nothing",               costs(COIN, {0}), 0, 0,  0, false, 0,   COIN, true,  true},
        {"nothing for sale",                 {},              0, 900, 9, true,  0,   COIN, false, false},
    };
    for (const auto& c : cases) {
        // Gems are rounded up. For 400 with 200 coins the missing 200 cost 2 gems; with 199 the
        // missing 201 cost 3, and since only 2 are there the result falls back to 400 coins.
        const BoosterPrice price = BoosterPrice::Of(c.costs, c.timesBought, c.coins, c.gems, c.isFree);
        EXPECT_EQ(price.amount, c.amount) << c.name;
        EXPECT_EQ(price.currency, c.currency) << c.name;
        EXPECT_EQ(price.isFree, c.saysFree) << c.name;
        EXPECT_EQ(price.isUsable, c.isUsable) << c.name;
    }
    client.params = ParamsData(R"({"gem_coin_conversion_rate": 0})", 1);
    EXPECT_FALSE(BoosterPrice::Of(rising, 0, 49, 900, false).isUsable) << "at a rate of 0 gems can't make up for coins";
    EXPECT_TRUE(BoosterPrice::Of(rising, 0, 50, 0, false).isUsable);
}
