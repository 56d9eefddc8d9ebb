#pragma once
#include "protocol/Record.h"

// One step of the curve by which the points of a right answer fall, in ascending order of their limits.
struct ScoreTime
{
    int limit = 0;              // the step ends when this percentage of the answer time is over
    double multiplier = 0;      // points lost for each percent within the step
    static const RecordFields& Fields();
};
