/*
 * Lists the members through which the two league records are converted.
 */
#include "protocol/LeagueReward.h"

FIELDS(LeagueReward, rank, league, type, amount, item_id)
FIELDS(League, id, title, locale, avg_user_count, promotion_count, relegation_count, rewards)
