#include "engine/Clock.h"

namespace {
std::function<double()> sSource;
double sServerDelta = 0;        // without the time zone's offset, which may change while the game runs

double Now()
{
    return Clock::Utc().toMSecsSinceEpoch() / 1000.0;
}

int ZoneOffset()
{
    return Clock::Utc().toLocalTime().offsetFromUtc();
}
}

QDateTime Clock::Utc()
{
    return sSource ? QDateTime::fromMSecsSinceEpoch(qint64(sSource() * 1000)).toUTC() : QDateTime::currentDateTimeUtc();
}

double Clock::GetEpochTimeSec()
{
    return Now() + ZoneOffset();
}

double Clock::GetServerTime()
{
    return Now() - sServerDelta;
}

double Clock::GetServerDelta()
{
    return sServerDelta + ZoneOffset();
}

void Clock::SetServerDelta(double seconds)
{
    sServerDelta = seconds - ZoneOffset();
}

void Clock::SetSource(std::function<double()> source)
{
    sSource = std::move(source);
}
