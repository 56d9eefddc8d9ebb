#include "unshown/DailyRewards.h"

FIELDS(VideoReward, amount, available_at)
FIELDS(DailyRewards, coin_reward)
