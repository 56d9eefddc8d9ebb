/*
 * Sets up the field tables of the booster records, where UsedItems has numbers as keys, and
 * filters booster lists.
 */
#include "protocol/UsedBoosters.h"

FIELDS(EffectedBooster, uid, b_id, remove_option, joker)
FIELDS(UsedItems, Key("1", ice), Key("2", mug), Key("3", doublePoint), Key("4", bomb), Key("5", mirror), Key("6", shake),
    Key("7", removeOption), Key("8", winwin), Key("9", removeObstacles), Key("10", seeAnswers), Key("11", flower), Key("12", joker))
FIELDS(UsedBoostersByType, booster, obstacle, booster_instant)
FIELDS(JokerBoosterData, jokers, score)

void EffectedBooster::Check(QList<EffectedBooster>& boosters)
{
    // Works in place and may leave the list empty; the other entries keep their order.
    boosters.removeIf([](const EffectedBooster& booster) { return booster.GetBoosterType() == BoosterType::NONE; });
}
