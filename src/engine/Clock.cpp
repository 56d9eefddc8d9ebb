#include "engine/Clock.h"

namespace {
std::function<double()> sSource;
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

void Clock::SetSource(std::function<double()> source)
{
    sSource = std::move(source);
}
