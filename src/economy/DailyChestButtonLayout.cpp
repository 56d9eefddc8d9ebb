#include "economy/DailyChestButtonLayout.h"
#include "app/AppMatches.h"
#include "core/Constants.h"
#include "economy/DailyChestPopup.h"
#include "economy/DailyChestProgress.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void DailyChestButtonLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnOpenChestPopup, [] { CreatePopup<DailyChestPopup>(true)->Show(); });
}

void DailyChestButtonLayout::PrepareUi()
{
    BaseLayout::PrepareUi();
    RefreshChestBar(AppMatches::Instance()->GetDeltaScore());
}

void DailyChestButtonLayout::RefreshChestBar(int deltaScore)
{
    const DailyChestProgress progress = DailyChestProgress::Get();
    if (progress.IsOver()) {
        rtBar.SetValue(0);
        txtBar.SetText(Constants::GetRemainingHoursMinutesTillMidnight().trimmed());
    } else {
        UpdateBar(qMax(0, progress.score - deltaScore), progress.next);
    }
    goClaim.SetActive(progress.IsClaimable() && progress.score - deltaScore >= progress.next);
}

void DailyChestButtonLayout::AnimateBarWithDelta(int deltaScore)
{
    const DailyChestProgress progress = DailyChestProgress::Get();
    if (progress.IsOver())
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
