#include "engine/Clock.h"

namespace {
std::function<double()> sSource;
double sServerDelta = 0;
}

QDateTime Clock::Utc()
{
    return sSource ? QDateTime::fromMSecsSinceEpoch(qint64(sSource() * 1000), Qt::UTC) : QDateTime::currentDateTimeUtc();
}

double Clock::GetEpochTimeSec()
{
    const QDateTime utc = Utc();
    return utc.toMSecsSinceEpoch() / 1000.0 + utc.toLocalTime().offsetFromUtc();
}

double Clock::GetServerDelta()
{
    return sServerDelta;
}

void Clock::SetServerDelta(double seconds)
{
    sServerDelta = seconds;
}

void Clock::SetSource(std::function<double()> source)
{
    sSource = std::move(source);
}
