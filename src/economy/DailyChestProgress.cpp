#include "economy/DailyChestProgress.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include <numeric>

DailyChestProgress DailyChestProgress::Get()
{
    const DailyChestActivity& chest = AppPlayer::Instance()->GetMyUser().daily_chest;
    const QList<int> steps = AppConfig::Instance()->GetParams().DailyChestScores();
    const int claims = qBound(0, chest.claims, int(steps.size()));
    const int used = std::accumulate(steps.cbegin(), steps.cbegin() + claims, 0);
    return {claims, int(steps.size()), qMax(0, chest.total_score - used), steps.value(qMin(claims, int(steps.size()) - 1))};
}
