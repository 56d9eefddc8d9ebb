#pragma once
#include <QDateTime>
#include <functional>

// All code reads the time here. Client time counts the seconds since 1970-01-01 00:00 in local time, so it jumps with summer time and
// on journeys: store times in the server's time. GetServerDelta contains the time zone, too, so that client time minus this delta is
// the server's time.
namespace Clock {
double GetEpochTimeSec();
double GetServerTime();
QDateTime Utc();

// How far client time is ahead of the server's clock, known from sign-in on.
double GetServerDelta();
void SetServerDelta(double seconds);
inline double FromServer(double serverTime) { return serverTime + GetServerDelta(); }

// For tests and developers: `source` returns the seconds since 1970 in UTC. An empty source brings the system's time back.
void SetSource(std::function<double()> source);
}
