#include "boosters/BoosterPrice.h"
#include "protocol/ClientState.h"
#include "protocol/Params.h"

BoosterPrice BoosterPrice::Of(const QList<CostData>& costs, int timesBought, int coins, int gems, bool isFree)
{
    if (costs.isEmpty())
        return {.isUsable = false};
    const CostData& cost = costs[std::clamp(timesBought, 0, int(costs.size()) - 1)];
    BoosterPrice price{.amount = cost.amount, .currency = cost.currency, .isFree = isFree || cost.amount == 0};
    if (cost.currency == CurrencyType::GEM) {
        price.isUsable = gems >= cost.amount;
    } else if (cost.currency == CurrencyType::COIN) {
        if (const int missing = cost.amount - coins; missing > 0) {
            const int rate = ClientState::Current().GetParamsData().GetParams().gem_coin_conversion_rate;
            const int missingGems = rate > 0 ? int(std::ceil(missing / double(rate))) : 0;      // 0: gems can't make up for coins
            price.isUsable = missingGems > 0 && missingGems <= gems;
            if (price.isUsable)
                price = {missingGems, CurrencyType::GEM, price.isFree};
        }
        price.isPopping = price.isUsable;
    }
    price.isUsable |= price.isFree;
    return price;
}
