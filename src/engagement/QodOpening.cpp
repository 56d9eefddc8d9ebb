// The part of QodRewardsPanel that asks the server for the question and counts down to it.
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Constants.h"
#include "core/Strings.h"
#include "economy/TicketRefillPopup.h"
#include "engagement/QodQuestionPanel.h"
#include "engagement/QodRewardsPanel.h"
#include "engine/Clock.h"
#include "engine/Palette.h"
#include "engine/Tween.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"
#include "ui/SmallCurrencyAnimation.h"
#include <cmath>

namespace {
constexpr double LONGEST_WAIT = 10;             // for the server's answer; then the player can ask again
const Palette::Gradient FILL_GRADIENT{
    {0, Constants::BASE_RED_COLOR}, {0.2, Constants::BASE_RED_COLOR},
    {0.3, Constants::BASE_YELLOW_COLOR}, {0.7, Constants::BASE_YELLOW_COLOR},
    {0.8, Constants::BASE_GREEN_COLOR}, {1, Constants::BASE_GREEN_COLOR}};
}

void QodRewardsPanel::BuyQuestion()
{
    const int cost = AppConfig::Instance()->GetParams().qod_ticket_cost;
    if (mState != READY)
        return;
    if (App::Instance()->GetMyUser().ticketCount < cost) {
        AnalyticsManager::Instance()->LogEvent("qod_ticket_insufficient");
        TicketRefillPopup::Open();
        return;
    }
    SmallCurrencyAnimation::Create(btnTicketPlay)->SetData({.deltaTicket = -cost});
    mState = ASKING;
    mAskAgainUntil = Clock::GetServerTime() + LONGEST_WAIT;
    btnClose.SetActive(false);
    Tween::Delay(this, 1, [this] {
        if (mState == ASKING)
            SendQuestionRequest();
    });
}

void QodRewardsPanel::AskForQuestion()
{
    if (mState != READY)
        return;
    const double open = mShown.GetSecondsOpen();
    if (mShown.IsOld()) {                       // the open question has ended since the button was shown
        ShowButton({});
        SendWebSocketData(WebSocketDataType::GET_QOD_DATA_REQUEST);
        return;
    }
    mState = ASKING;
    mAskAgainUntil = Clock::GetServerTime() + (open > 0 ? open : LONGEST_WAIT);
    SendQuestionRequest();
}

// The request may have been lost with the connection. After mAskAgainUntil it isn't repeated: it would open the next question, for tickets.
void QodRewardsPanel::AskAgain()
{
    if (Clock::GetServerTime() < mAskAgainUntil)
        return SendQuestionRequest();
    IndicatorLayout::HideIndicator();
    Refresh();
    SendWebSocketData(WebSocketDataType::GET_QOD_DATA_REQUEST);
}

void QodRewardsPanel::SendQuestionRequest()
{
    IndicatorLayout::ShowAtMost(LONGEST_WAIT);
    SendWebSocketData(WebSocketDataType::QUESTION_OF_THE_DAY_REQUEST);
    Tween::Cancel(mNextStep);
    mNextStep = Tween::Delay(this, LONGEST_WAIT, [this] {
        mHasLeft = true;
        Refresh();
    });
}

void QodRewardsPanel::OnNoQuestion()
{
    StopCountDown();
    IndicatorLayout::HideIndicator();
    mState = LEAVING;
    AlertPopup::Create()
        ->SetMessage(GetString(Strings::QOD_CANNOT_GET_QUESTION))
        ->SetPositiveButton(GetString(Strings::OK_BUTTON_TEXT), [self = QPointer(this)] { if (self) self->Hide(); }, true)
        ->SetCantCloseWithoutAnswer()
        ->Show();
}

// Counts down before it shows the question, but only while the full time to answer remains: not when the player returns to an open question.
void QodRewardsPanel::OnQuestion(const QuestionOfTheDayResponse& reply)
{
    if (reply.question.options.isEmpty())
        return OnNoQuestion();
    Tween::Cancel(mNextStep);
    IndicatorLayout::HideIndicator();
    mState = OPENING;
    mHasLeft = false;
    btnClose.SetActive(false);
    QodData data = AppMatches::Instance()->GetQodData();
    data.remaning_qod = true;
    data.remaning_ttl = reply.question.ttl;
    data.closes_at = Clock::GetServerTime() + reply.question.ttl;
    AppMatches::Instance()->SetQodData(data);

    const double opensIn = qBound(0, reply.question.ttl - reply.question.play_time, AppConfig::Instance()->GetParams().qod_opening_delay);
    const double opensAt = Clock::GetServerTime() + opensIn;
    GoToQuestionAnim(opensIn);
    const auto show = [self = QPointer(this), reply, opensAt] {
        if (!self || self->mState != OPENING)
            return;
        Tween::Cancel(self->mNextStep);
        self->mNextStep = Tween::Delay(self, qMax(0.0, opensAt - Clock::GetServerTime()), [self, reply] { self->ShowQuestion(reply); });
    };
    const Question question = reply.GetQodQuestion();
    if (question.type == QuestionType::IMAGE)
        AppContent::Instance()->LoadImageQuestionTextures(show, [self = QPointer(this)] { if (self && self->mState == OPENING) self->OnNoQuestion(); }, &question);
    else
        show();
}

void QodRewardsPanel::GoToQuestionAnim(double seconds)
{
    for (const View& view : {mButtonsContainer, mTitleContainer, View(txtDesc), cardsContainer})
        Tween::CancelAll(view.Item());
    if (seconds <= 0)
        return;
    Tween::Scale(mButtonsContainer, 0, 0.5);
    Tween::Scale(txtDesc, 0, 0.3);
    Tween::Scale(cardsContainer, 0, 0.5);
    Tween::Scale(mTitleContainer, 1.2, 0.75);
    Tween::MoveWorld(mTitleContainer, midPoint.WorldPosition(), 0.75);
    mStartingCountDownInner.SetScale(0);
    mStartingCountDownContainer.SetActive(true);
    ShowCountDown(seconds, seconds);
    Tween::Scale(mStartingCountDownInner, 1, 0.5).Ease(QEasingCurve::OutBack);
    Tween::Value(mStartingCountDownContainer.Item(), seconds, 0, seconds).OnUpdate([this, seconds](double left) { ShowCountDown(left, seconds); });
}

void QodRewardsPanel::ShowCountDown(double left, double seconds)
{
    const QColor color = Palette::ColorAt(FILL_GRADIENT, left / seconds);
    txtStartingCountDown.SetText(QString::number(int(std::ceil(left))));
    txtStartingCountDown.SetColor(color);
    imgStartingCountDownFill.SetFillAmount(left / seconds);
    imgStartingCountDownFill.SetColor(color);
}

void QodRewardsPanel::StopCountDown()
{
    Tween::Cancel(mNextStep);
    Tween::CancelAll(mStartingCountDownContainer.Item());
    mStartingCountDownContainer.SetActive(false);
}

void QodRewardsPanel::ShowQuestion(const QuestionOfTheDayResponse& reply)
{
    mState = ANSWERING;
    const QodData& data = AppMatches::Instance()->GetQodData();
    mNumber = data.played_count + 1;
    mQodQuestionPanel = QodQuestionPanel::Create()->SetCancelable(true)
        ->SetData(reply, mNumber, data.closes_at, [self = QPointer(this), id = reply.question.id](int option) { if (self) self->SendAnswer(id, option); });
    mQodQuestionPanel->Show();
}

void QodRewardsPanel::SendAnswer(int id, int option)
{
    const auto answer = std::make_shared<QuestionOfTheDayAnswerRequest>();
    answer->id = id;
    answer->answer = option;
    mIsAnswerOnItsWay = true;
    App::Instance()->owedClaims.Owe(answer);
    App::Instance()->owedClaims.Hold(WebSocketDataType::QUESTION_OF_THE_DAY_CLAIM_REWARD_REQUEST);     // in case the answer is right: then there is a card to claim
}
