#include "engagement/OfferReminder.h"
#include "app/AppContent.h"
#include "engine/Clock.h"
#include "protocol/PlayerBonuses.h"

namespace {
// Of two offers that were shown equally often, a promotion comes before one for a special day. The player is reminded of no other kind.
enum Kind { OTHER, PROMO, SPECIAL_DAY };

Kind GetKind(const QString& productId)
{
    return productId.contains("special_day") ? SPECIAL_DAY : productId.contains("promo") ? PROMO : OTHER;
}
}

bool OfferReminder::IsRunning(const UserCampaign& campaign)
{
    return Clock::FromServer(campaign.ends_at) > Clock::GetEpochTimeSec();
}

const VXProduct* OfferReminder::Choose(const QList<UserCampaign>& campaigns, const QList<VXProduct>& products, ShownCounts& counts)
{
    ShownCounts current;
    for (const UserCampaign& campaign : campaigns) {
        if (!IsRunning(campaign))
            continue;
        if (counts.contains(campaign.product_id) || AppContent::Instance()->DoesPromoPopupExists(campaign.product_id))
            current.insert(campaign.product_id, counts.value(campaign.product_id));
    }
    counts = current;
    const VXProduct* best = nullptr;
    const auto order = [&counts](const VXProduct& product) { return std::pair(counts.value(product.product_id), GetKind(product.product_id)); };
    for (const VXProduct& product : products) {
        const bool isOffer = counts.contains(product.product_id) && AppContent::Instance()->DoesPromoPopupExists(product.product_id)
            && GetKind(product.product_id) != OTHER && product.section != ProductSectionType::ONE_TIME_PROMO && product.section != ProductSectionType::SUBSCRIPTION;
        if (isOffer && (!best || order(product) < order(*best)))
            best = &product;
    }
    return best;
}
