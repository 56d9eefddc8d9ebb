#pragma once
#include "protocol/VXProduct.h"
#include <QMap>

struct UserCampaign;

// The offer that was shown least often, of those that the player's campaigns carry.
namespace OfferReminder {
bool IsRunning(const UserCampaign& campaign);       // it may have ended since the record was read

using ShownCounts = QMap<QString, int>;             // by product

// Also forgets the counts of products that no campaign carries any more.
const VXProduct* Choose(const QList<UserCampaign>& campaigns, const QList<VXProduct>& products, ShownCounts& counts);
}
