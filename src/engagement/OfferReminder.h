#pragma once
#include "protocol/VXProduct.h"
#include <QMap>

struct UserCampaign;

// Chooses the offer of which the player is reminded: of those in the player's campaigns, the one that was shown least often.
namespace OfferReminder {
bool IsRunning(const UserCampaign& campaign);       // false: the campaign has ended since the player's record was read

using ShownCounts = QMap<QString, int>;             // how often each offer was shown, by product id

// Also removes from `counts` the products that no running campaign offers.
const VXProduct* Choose(const QList<UserCampaign>& campaigns, const QList<VXProduct>& products, ShownCounts& counts);
}
