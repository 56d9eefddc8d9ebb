#include "engagement/QodEventItem.h"
#include "app/AppMatches.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engagement/QodRewardsPanel.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"

void QodEventItem::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnPlay, [this] {
        QodRewardsPanel::Open();
        if (mOnPlayClicked)
            mOnPlayClicked();
    });
}

void QodEventItem::PrepareUi()
{
    BaseLayout::PrepareUi();
    txtHeader.SetText(Extension::ToVXUpper(GetString(Strings::QOD_TITLE)));
    UpdateUI();
}

void QodEventItem::UpdateUI()
{
    const QodData& data = AppMatches::Instance()->GetQodData();
    const double open = data.GetSecondsOpen();
    txtTimer.StopCounting();
    btnPlay.SetActive(open > 0 || data.played_count < data.question_count);
    lblTimer.SetActive(open > 0 || data.played_count > 0 || data.question_count == 0);
    purpleTimerBG.SetActive(open > 0);
    if (open > 0) {
        txtTimer.StartCounting(open, [this] {
            AppMatches::Instance()->GetQodData().remaning_qod = false;
            UpdateUI();
        });
    } else {
        txtTimer.SetText(Constants::SetRemainingTimeText(Clock::FromServer(data.next_qod)).trimmed());
    }
}

QML_CLASS(QodEventItem)
#include "moc_QodEventItem.cpp"
