/*
 * Names the members of the swipe messages that their Fields() tables cover; the structs themselves
 * supply the defaults.
 */
#include "protocol/SwipeMessages.h"

FIELDS(GetSwipeListRequest)
FIELDS(SwipeAddToListRequest, id)
FIELDS(SwipeActionRequest, order, reason, val, to_id)
FIELDS(SwipeMoreRequest, value)
FIELDS(GetSwipeListResponse, items, current_order, ttl, swipe_more_ad_used)
FIELDS(SwipeActionResponse, funds, match_up, existing_match)
FIELDS(CurrentGemResponse, gem)
FIELDS(SwipeMoreCanWatchAdResponse, canWatch)
