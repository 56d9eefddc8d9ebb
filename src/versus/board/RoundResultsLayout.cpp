#include "versus/board/RoundResultsLayout.h"
#include "app/AppEvents.h"
#include "app/AppVersus.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "versus/board/QuestionItemsContainerLayout.h"
#include "versus/board/RoundResultItemLayout.h"

void RoundResultsLayout::PrepareUi()
{
    BaseLayout::PrepareUi();
    RefreshLayout();
}

void RoundResultsLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseLayout::OnEventReceive(e, datas);
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] { RefreshLayout(); });
    RoundResultItemLayout::ROUND_RESULT_ITEM_CLICKED_EVENT.On(e, datas, [this](int roundIndex) { MoveSquare(roundIndex, 0.5); });
    QuestionItemsContainerLayout::ROUNDS_SCROLLED_EVENT.On(e, datas, [this](int roundIndex) { MoveSquare(roundIndex, 0.5); });
}

void RoundResultsLayout::RefreshLayout()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    for (int i = 0; i < resultItemLayouts.size(); ++i) {
        const auto& marker = resultItemLayouts[i];
        marker.SetActive(i < match->rounds.size());
        marker->SetData(i);
        const VersusPlayerSide winner = match->GetWinnerSideByRound(i);
        if (i == match->current_round - 1 && !match->IsMatchFinished())
            marker->SetActiveRound();
        else
            marker->SetPastRound(winner == match->GetMyPlayerSide(), winner == VersusPlayerSide::NONE);
    }
    const bool isOther = match->id != std::exchange(mMatchId, match->id);
    if (match->current_round != std::exchange(mLastRound, match->current_round) || isOther)
        MoveSquare(match->current_round - 1, 0);
}

void RoundResultsLayout::MoveSquare(int roundIndex, double time)
{
    if (roundIndex < 0 || roundIndex >= resultItemLayouts.size())
        return;
    View(this).RebuildLayout();         // the row may just have got the number of a new round
    Tween::CancelAll(rtSquare.Item());
    Tween::Move(rtSquare, resultItemLayouts[roundIndex].PositionIn(rtSquare.Parent()), time).Ease(QEasingCurve::OutQuart);
}

QML_CLASS(RoundResultsLayout)
#include "moc_RoundResultsLayout.cpp"
