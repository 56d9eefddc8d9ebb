#include "protocol/BoosterData.h"
#include <algorithm>

FIELDS(CostData, currency, amount)
FIELDS(BoosterData, id, title, type, cost, is_free, modes)
FIELDS(BoostersData, Key("Boosters", boosters), Key("Version", version))

const BoosterData* BoostersData::GetBooster(int id) const
{
    const auto found = std::find_if(boosters.begin(), boosters.end(), [=](const BoosterData& booster) { return booster.id == id; });
    return found == boosters.end() ? nullptr : &*found;
}

void BoostersData::Check()
{
    boosters.removeIf([](const BoosterData& booster) { return booster.GetBoosterType() == BoosterType::NONE; });
}
