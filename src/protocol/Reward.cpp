/*
 * Maps Reward to its JSON keys; after each reading its Check() brings range to two entries.
 */
#include "protocol/Reward.h"

FIELDS(Reward, amount, item_id, content_type, item_type, range, rarity)
