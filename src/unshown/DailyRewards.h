#pragma once
#include "protocol/Record.h"

// What a watched video brings.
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
