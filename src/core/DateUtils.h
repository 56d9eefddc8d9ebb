#pragma once
#include "engine/Clock.h"

namespace DateUtils {
// Since the year 1, for differences.
qint64 GetNowMs();
qint64 GetNowSec();
qint64 GetUtcNowMs();
qint64 GetUtcNowSec();

inline double GetEpochTimeSec() { return Clock::GetEpochTimeSec(); }
QString GetPastTimeString(qint64 createdTime);      // how long ago a server time was, in words
QString GetUtcNowDateString();
}
