#include "economy/DailyChestButtonLayout.h"
#include "app/AppConfig.h"
#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "core/Constants.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/ComingSoon.h"
#include <numeric>

namespace {
struct Progress
{
    int claims = 0, steps = 0;
    int score = 0;              // within the current step
    int next = 0;               // what this step needs
    bool isOver = false;        // all chests of the day are open

    bool IsClaimable() const { return claims < steps && score >= next; }
};

Progress GetProgress()
{
    const DailyChestActivity& chest = AppPlayer::Instance()->GetMyUser().daily_chest;
    const QList<int> steps = AppConfig::Instance()->GetParams().DailyChestScores();
    const int claims = qBound(0, chest.claims, int(steps.size()));
    const int used = std::accumulate(steps.cbegin(), steps.cbegin() + claims, 0);
    return {claims, int(steps.size()), qMax(0, chest.total_score - used), steps.value(qMin(claims, int(steps.size()) - 1)), claims == steps.size()};
}
}

void DailyChestButtonLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnOpenChestPopup, [] { ComingSoon::Show("DailyChestPopup"); });
}

void DailyChestButtonLayout::PrepareUi()
{
    BaseLayout::PrepareUi();
    RefreshChestBar(AppMatches::Instance()->GetDeltaScore());
}

void DailyChestButtonLayout::RefreshChestBar(int deltaScore)
{
    const Progress progress = GetProgress();
    if (progress.isOver) {
        rtBar.SetValue(0);
        txtBar.SetText(Constants::GetRemainingHoursMinutesTillMidnight());
    } else {
        UpdateBar(qMax(0, progress.score - deltaScore), progress.next);
    }
    goClaim.SetActive(progress.IsClaimable() && progress.score - deltaScore >= progress.next);
}

void DailyChestButtonLayout::AnimateBarWithDelta(int deltaScore)
{
    const Progress progress = GetProgress();
    if (progress.isOver)
        return;
    Tween::Value(this, qBound(0, progress.score - deltaScore, progress.next), progress.score, 0.5)
        .OnUpdate([this, progress](double score) { UpdateBar(int(score), progress.next); })
        .OnComplete([this, progress] { goClaim.SetActive(progress.IsClaimable()); });
}

void DailyChestButtonLayout::UpdateBar(int currentScore, int nextRewardScore)
{
    txtBar.SetText(QString("%1 / %2").arg(currentScore).arg(nextRewardScore));
    rtBar.SetValue(nextRewardScore > 0 ? double(currentScore) / nextRewardScore : 0);
}

QML_CLASS(DailyChestButtonLayout)
#include "moc_DailyChestButtonLayout.cpp"
