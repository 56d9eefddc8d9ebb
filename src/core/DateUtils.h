#pragma once
#include "engine/Clock.h"

namespace DateUtils {
// The time since the year 1, to measure how long something takes.
qint64 GetNowMs();
qint64 GetNowSec();
qint64 GetUtcNowMs();
qint64 GetUtcNowSec();

inline double GetEpochTimeSec() { return Clock::GetEpochTimeSec(); }
QString GetPastTimeString(qint64 createdTime);      // how long ago a server time was, in words
QString GetUtcNowDateString();
}
