/*
 * Keeps the list of all kinds and derives the id lookup and the filtered lists from it.
 */
#include "protocol/BoosterType.h"
#include <algorithm>

const QList<BoosterType>& BoosterType::All()
{
    // The order matters: GetById() takes id 12 from position 11, so a kind out of place would be
    // returned for another id.
    static const QList<BoosterType> all{ICE, MUD, DOUBLE_POINT, BOMB, MIRROR, SHAKE, REMOVE_OPTION, WIN_WIN, REMOVE_OBSTACLES, SEE_ANSWERS, FLOWER, JOKER};
    return all;
}

BoosterType BoosterType::GetById(int id)
{
    return id >= 1 && id <= All().size() ? All()[id - 1] : NONE;
}

namespace {
QList<BoosterType> Filter(bool (BoosterType::*flag)() const)
{
    QList<BoosterType> kinds = BoosterType::All();
    // Removes from a copy, so All() stays whole.
    kinds.removeIf([=](const BoosterType& kind) { return !(kind.*flag)(); });
    return kinds;
}
}

QList<BoosterType> BoosterType::GetAllObstacles() { return Filter(&BoosterType::IsObstacle); }
QList<BoosterType> BoosterType::GetAllInstants() { return Filter(&BoosterType::IsInstant); }
