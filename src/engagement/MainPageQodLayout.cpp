#include "engagement/MainPageQodLayout.h"
#include "app/AppMatches.h"
#include "core/Constants.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "ui/ComingSoon.h"

namespace {
constexpr int TOO_LATE = 5;     // seconds before an open question closes
}

void MainPageQodLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnPlay, [] { ComingSoon::Show("QodRewardsPanel"); });
}

void MainPageQodLayout::PrepareUi()
{
    BaseLayout::PrepareUi();
    UpdateUI();
}

void MainPageQodLayout::UpdateUI()
{
    const QodData& data = AppMatches::Instance()->GetQodData();
    const bool isOpen = data.remaning_qod && data.remaning_ttl > TOO_LATE;
    const double next = Clock::FromServer(data.next_qod);
    const bool isWaiting = !isOpen && data.played_count >= data.question_count && next > Clock::GetEpochTimeSec();
    txtTimer.StopCounting();
    timerBG.SetActive(isOpen || isWaiting);
    if (isWaiting) {
        txtTimer.SetText(Constants::SetRemainingTimeText(next));
    } else if (isOpen) {
        txtTimer.StartCounting(data.remaning_ttl - TOO_LATE, [this] {
            AppMatches::Instance()->GetQodData().remaning_qod = false;
            UpdateUI();
        });
    }
}

QML_CLASS(MainPageQodLayout)
#include "moc_MainPageQodLayout.cpp"
