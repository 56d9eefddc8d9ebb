#pragma once
#include <QDateTime>
#include <functional>

// The only reader of the system time. Client time is local wall-clock seconds since 1970-01-01 00:00 of the local calendar,
// so it carries the time zone; the difference to the server's clock carries it too, and the two cancel out. Client time jumps
// with summer time and on journeys: what is kept for later is kept in the server's time.
namespace Clock {
double GetEpochTimeSec();
double GetServerTime();
QDateTime Utc();

// How far client time is ahead of the server's clock, known from sign-in on.
double GetServerDelta();
void SetServerDelta(double seconds);
inline double FromServer(double serverTime) { return serverTime + GetServerDelta(); }

// Tests and developers: `source` gives the seconds since 1970 in UTC; an empty one brings the system's time back.
void SetSource(std::function<double()> source);
}
