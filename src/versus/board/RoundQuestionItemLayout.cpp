#include "versus/board/RoundQuestionItemLayout.h"
#include "app/AnalyticsManager.h"
#include "app/AppContent.h"
#include "app/AppVersus.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/WebSocketDataType.h"
#include "versus/board/RoundQuestionResultLayout.h"
#include "versus/board/VersusAvatarView.h"
#include "versus/question/VersusPastQuestionPopup.h"

namespace {
// The question that an extra life gave to this player in place of the missed one; null: none.
const VersusQuestion* ExtraLifeOf(const VersusPlayer* entry)
{
    return entry ? entry->extra_life.get() : nullptr;
}

void ShowResult(const Widget<RoundQuestionResultLayout>& result, const VersusPlayer& entry, bool isExtraLife, bool isReadyToShow)
{
    result.SetActive(true);
    result->SetData(entry, isExtraLife, isReadyToShow);
}
}

void RoundQuestionItemLayout::SetListeners()
{
    BaseController::SetListeners();
    btnRoundCenter.OnClick([this] { OpenQuestion(); });
}

void RoundQuestionItemLayout::SetData(int questionCount, bool isMyCurrentQuestion, bool isOppCurrentQuestion)
{
    StopPulse();
    mQuestionCount = questionCount;
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    const VersusQuestion* question = match->GetVersusQuestionByCount(questionCount);
    const VersusPlayer* me = question ? match->MyEntry(*question) : nullptr;
    const bool isMet = me && me->IsShown();

    txtQuestionCount.SetText(QString::number(questionCount));
    txtQuestionCount.SetColor(DEFAULT_ROUND_TEXT_COLOR);
    goDefaultRoundCenter.SetActive(!isMet);
    goPastRoundCenter.SetActive(isMet);
    if (isMet) {
        const int category = (ExtraLifeOf(me) ? ExtraLifeOf(me) : question)->category;
        imgCategoryIcon.SetSprite(AppContent::Instance()->GetCategoryIcon(category));
        imgCategoryBg.SetColor(AppContent::Instance()->GetCategoryColor(category));
    }

    if (isMyCurrentQuestion)
        mMyAvatarView->SetData(match->GetMyPlayer(), match->IsMyTurn());
    if (isOppCurrentQuestion && match->opponent)
        mOppAvatarView->SetData(*match->opponent, !match->IsMyTurn());
    mMyAvatarView.SetActive(isMyCurrentQuestion && (question || !match->IsMatchFinished()));
    mOppAvatarView.SetActive(isOppCurrentQuestion && (question || !match->IsMatchFinished()));
    mMyRoundQuestionResultLayout.SetActive(false);
    mOppRoundQuestionResultLayout.SetActive(false);
    if (question)
        ShowResults(*match, *question);
}

void RoundQuestionItemLayout::ShowResults(const VersusMatchData& match, const VersusQuestion& question)
{
    const VersusQuestion* myExtraLife = ExtraLifeOf(match.MyEntry(question));
    const VersusPlayer* me = match.MyEntry(myExtraLife ? *myExtraLife : question);
    if (me && me->IsShown())
        ShowResult(mMyRoundQuestionResultLayout, *me, myExtraLife, true);

    const VersusQuestion* othersExtraLife = ExtraLifeOf(match.OppEntry(question));
    const VersusPlayer* opponent = match.OppEntry(othersExtraLife ? *othersExtraLife : question);
    const bool isPast = mQuestionCount < match.GetOppCurrentQuestionCount() && mQuestionCount < match.GetMyCurrentQuestionCount();
    if (opponent && (isPast || opponent->IsShown()))
        ShowResult(mOppRoundQuestionResultLayout, *opponent, othersExtraLife, isPast);
}

void RoundQuestionItemLayout::OpenQuestion()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    const VersusQuestion* question = match ? match->GetVersusQuestionByCount(mQuestionCount) : nullptr;
    const VersusPlayer* me = question ? match->MyEntry(*question) : nullptr;
    if (!me || !me->IsShown())
        return;
    PlaySound(Audio::BUTTON_CLICK);
    AnalyticsManager::Instance()->LogEvent("versus_panel_question_detail_click");
    const VersusPlayer* opponent = match->OppEntry(*question);
    VersusPastQuestionPopup::Create()->SetCancelable(true)->SetData(*question, mQuestionCount, opponent ? opponent->answer : NO_OPTION, me->answer);
}

// ---- The opponent's avatar pulses while he has this question before him

void RoundQuestionItemLayout::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (dataType != WebSocketDataType::VERSUS_OPP_GET_QUESTION_RESPONSE || !match || match->GetOppCurrentQuestionCount() != mQuestionCount)
        return;
    StopPulse();
    Tween::Alpha(mOppAvatarView, 0, 0.5).PingPong();
}

void RoundQuestionItemLayout::StopPulse()
{
    Tween::CancelAll(mOppAvatarView.Item());
    mOppAvatarView.SetAlpha(1);
}

QML_CLASS(RoundQuestionItemLayout)
#include "moc_RoundQuestionItemLayout.cpp"
