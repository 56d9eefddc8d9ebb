/*
 * Works out a booster's prices and whether it is still locked, joining its catalogue record with
 * the parameters, trophy road and user from ClientState::Current(). The methods store no results,
 * so each call follows the current state. Check() drops records of unknown kinds.
 */
#include "protocol/BoosterData.h"
#include "core/Extension.h"
#include "protocol/Catalogues.h"
#include "protocol/ClientState.h"
#include "protocol/Params.h"
#include "protocol/User.h"

FIELDS(CostData, currency, amount)
FIELDS(BoosterData, id, title, type, cost, is_free, modes)
FIELDS(BoostersData, Key("Boosters", boosters), Key("Version", version))

namespace {
// The joker has one price, which the parameters hold.
QList<CostData> JokerCosts()
{
    const Params& params = ClientState::Current().GetParamsData().GetParams();
    const CostData cost{CurrencyType(params.v1_joker_currency), params.v1_joker_cost};
    // Two equal entries, so later purchases cost the same as the first.
    return {cost, cost};
}

const TrophyRoadItemData* FindTrophyRoadItem(int boosterId)
{
    return Extension::Find(ClientState::Current().GetTrophyRoadData().trophy_road,
        [boosterId](const TrophyRoadItemData& item) { return item.item_type == ItemType::BOOSTER && item.item_id == boosterId; });
}
}

QList<CostData> BoosterData::Costs() const
{
    return GetBoosterType() == BoosterType::JOKER ? JokerCosts() : cost;
}

QList<CostData> BoosterData::GetVersusCosts() const
{
    // The joker is an instant booster too, so without this branch it would get v1_instant_costs
    // below.
    if (GetBoosterType() == BoosterType::JOKER)
        return JokerCosts();
    const Params& params = ClientState::Current().GetParamsData().GetParams();
    QList<CostData> costs;
    for (int amount : GetBoosterType().IsObstacle() ? params.v1_booster_cost_array : params.v1_instant_costs)
        costs.append({CurrencyType::COIN, amount});
    return costs;
}

int BoosterData::BoosterUnlockTrophy() const
{
    const TrophyRoadItemData* item = FindTrophyRoadItem(id);
    return item ? item->trophy : 0;
}

bool BoosterData::IsBoosterLocked() const
{
    const TrophyRoadItemData* item = FindTrophyRoadItem(id);
    // trophyRoadId is the last claimed step: with 6, a booster on step 7 is locked, with 7 it
    // isn't. A booster without a step isn't locked either.
    return item && ClientState::Current().GetMyUser().trophyRoadId < item->id;
}

const BoosterData* BoostersData::GetBooster(int id) const
{
    return Extension::Find(boosters, &BoosterData::id, id);
}

void BoostersData::Check()
{
    // GetById() returns NONE outside 1 to 12, so a record with id 13 is dropped.
    boosters.removeIf([](const BoosterData& booster) { return booster.GetBoosterType() == BoosterType::NONE; });
}
