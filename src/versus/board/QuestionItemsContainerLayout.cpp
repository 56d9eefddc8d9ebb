#include "versus/board/QuestionItemsContainerLayout.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "app/AppEvents.h"
#include "app/AppVersus.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "versus/board/RoundQuestionItemLayout.h"
#include "versus/board/RoundResultItemLayout.h"

namespace {
// From the lower edge of the content upwards: to the first question, from one to the next, more between rounds, above the last one.
constexpr double FIRST = 150, PITCH = 170, ROUND_GAP = 700, TOP = 586;

int RoundQuestionCount() { return qMax(1, AppConfig::Instance()->GetParams().v1_round_question_count); }
double RoundHeight() { return PITCH * RoundQuestionCount() + ROUND_GAP; }
double HeightOf(int item) { return FIRST + item / RoundQuestionCount() * RoundHeight() + item % RoundQuestionCount() * PITCH; }
}

void QuestionItemsContainerLayout::OnAwake()
{
    BaseLayout::OnAwake();
    connect(srQuestions.Item(), &QQuickItem::heightChanged, this, [this] {
        FitContent();
        Select(mSelectedRoundIndex, false);
    });
}

void QuestionItemsContainerLayout::SetListeners()
{
    BaseLayout::SetListeners();
    srQuestions.OnDragBegan([this] { Tween::Cancel(mScrolling); });
    srQuestions.OnDragEnded([this] { OnEndDrag(); });
}

void QuestionItemsContainerLayout::PrepareUi()
{
    BaseLayout::PrepareUi();
    Refresh();
}

void QuestionItemsContainerLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseLayout::OnEventReceive(e, datas);
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] { Refresh(); });
    RoundResultItemLayout::ROUND_RESULT_ITEM_CLICKED_EVENT.On(e, datas, [this](int roundIndex) { Select(roundIndex, true); });
}

// ---- The questions

void QuestionItemsContainerLayout::Refresh()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    const int roundCount = int(match->rounds.size()), itemCount = roundCount * RoundQuestionCount();
    while (mRoundQuestionItemLayouts.size() > itemCount)
        mRoundQuestionItemLayouts.takeLast().Destroy();
    while (mRoundQuestionItemLayouts.size() < itemCount)
        CreateItem();
    for (int i = 0; i < itemCount; ++i)
        mRoundQuestionItemLayouts[i]->SetData(i + 1, match->GetMyCurrentQuestionCount() == i + 1, match->GetOppCurrentQuestionCount() == i + 1);

    const bool isOther = match->id != std::exchange(mMatchId, match->id);
    if (roundCount == std::exchange(mRoundCount, roundCount) && !isOther)
        return;
    FitContent();
    Select(match->current_round - 1, false);
}

// On a high screen the last round needs more room, or it could not come down to the lower edge.
void QuestionItemsContainerLayout::FitContent()
{
    mContentHeight = qMax(HeightOf(mRoundCount * RoundQuestionCount() - 1) + TOP, (mRoundCount - 1) * RoundHeight() + srQuestions.GetHeight());
    srQuestions.SetContentHeight(mContentHeight);
}

void QuestionItemsContainerLayout::CreateItem()
{
    const Widget<RoundQuestionItemLayout> item(goRoundQuestionItemRef.Clone());
    item.SetAsFirstSibling();
    item.SetLocalPosition({0, HeightOf(int(mRoundQuestionItemLayouts.size()))});
    mRoundQuestionItemLayouts.append(item);
}

// ---- The round that is shown

void QuestionItemsContainerLayout::Select(int roundIndex, bool isAnimated)
{
    if (roundIndex < 0 || roundIndex >= mRoundCount)
        return;
    mSelectedRoundIndex = roundIndex;
    Tween::Cancel(mScrolling);
    mScrolling = Tween::Value(this, srQuestions.Offset().y(), mContentHeight - srQuestions.GetHeight() - roundIndex * RoundHeight(), isAnimated ? 0.5 : 0).Ease(QEasingCurve::OutQuart)
        .OnUpdate([this](double offset) { srQuestions.SetOffset({0, offset}); });
}

void QuestionItemsContainerLayout::OnEndDrag()
{
    srQuestions.Stop();
    const bool isNext = Input::PressPosition().y() > Input::PointerPosition().y();
    Select(qBound(0, mSelectedRoundIndex + (isNext ? 1 : -1), mRoundCount - 1), true);
    AnalyticsManager::Instance()->LogEvent("versus_page_round_scrolled");
    SendEvent(ROUNDS_SCROLLED_EVENT, mSelectedRoundIndex);
}

QML_CLASS(QuestionItemsContainerLayout)
#include "moc_QuestionItemsContainerLayout.cpp"
