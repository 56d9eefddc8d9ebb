#include "versus/board/RoundResultItemLayout.h"
#include "app/AnalyticsManager.h"
#include "engine/QmlClass.h"

void RoundResultItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnThis, [this] {
        AnalyticsManager::Instance()->LogEvent("versus_page_round_scroll_button_click");
        SendEvent(ROUND_RESULT_ITEM_CLICKED_EVENT, mRoundIndex);
    });
}

void RoundResultItemLayout::SetData(int roundIndex)
{
    mRoundIndex = roundIndex;
    txtRound.SetText(QString::number(roundIndex + 1));
}

void RoundResultItemLayout::SetPastRound(bool isWin, bool isDraw)
{
    txtRound.SetColor(isDraw ? PAST_DRAW_ROUND_COLOR : isWin ? PAST_WIN_ROUND_COLOR : PAST_LOSE_ROUND_COLOR);
}

QML_CLASS(RoundResultItemLayout)
#include "moc_RoundResultItemLayout.cpp"
