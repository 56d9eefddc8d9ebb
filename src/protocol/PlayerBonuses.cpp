/*
 * Lists the fields of the bonus, free use, campaign, inventory, chest and video records under
 * their members' own names.
 */
#include "protocol/PlayerBonuses.h"

FIELDS(DailyBonus, can_claim, streak, claimed_at)
FIELDS(DailyBonusReward, day, reward)
FIELDS(FreeUsageData, undo_used, extra_life_used, joker_used)
FIELDS(UserCampaign, product_id, ends_at, offer)
FIELDS(InventoryItemData, item_type, item_id)
FIELDS(DailyChestActivity, claims, total_score, rewards)
FIELDS(WatchEarnData, available, available_at, used_count)
