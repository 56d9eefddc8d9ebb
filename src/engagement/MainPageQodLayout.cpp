#include "engagement/MainPageQodLayout.h"
#include "app/AppMatches.h"
#include "core/Constants.h"
#include "engagement/QodRewardsPanel.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"

void MainPageQodLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnPlay, [] { QodRewardsPanel::Open(); });
}

void MainPageQodLayout::PrepareUi()
{
    BaseLayout::PrepareUi();
    UpdateUI();
}

void MainPageQodLayout::UpdateUI()
{
    const QodData& data = AppMatches::Instance()->GetQodData();
    const double open = data.GetSecondsOpen();
    const double next = Clock::FromServer(data.next_qod);
    const bool isWaiting = open <= 0 && data.played_count >= data.question_count && next > Clock::GetEpochTimeSec();
    txtTimer.StopCounting();
    timerBG.SetActive(open > 0 || isWaiting);
    if (isWaiting) {
        txtTimer.SetText(Constants::SetRemainingTimeText(next).trimmed());
    } else if (open > 0) {
        txtTimer.StartCounting(open, [this] {
            AppMatches::Instance()->GetQodData().remaning_qod = false;
            UpdateUI();
        });
    }
}

QML_CLASS(MainPageQodLayout)
#include "moc_MainPageQodLayout.cpp"
