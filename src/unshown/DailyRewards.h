#pragma once
#include "protocol/Record.h"

// What the player gets for a watched video.
struct VideoReward
{
    int amount = 0;
    double available_at = 0;                    // in the server's time
    static const RecordFields& Fields();
};

struct DailyRewards
{
    VideoReward coin_reward;
    static const RecordFields& Fields();
};
