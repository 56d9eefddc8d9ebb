#include "engagement/QodQuestionPanel.h"
#include "app/AnalyticsManager.h"
#include "app/Connection.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/QodMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/Burst.h"
#include "ui/question/AnswersLayout.h"
#include "ui/question/QuestionCard.h"

namespace {
constexpr double SUSPENSE = 1.5, RESULT_STAYS = 2.5;
}

QString QodQuestionPanel::GetTitleText()
{
    QStringList words = Extension::ToVXUpper(GetString(Strings::QOD_TITLE)).split(' ');
    for (int i = 0; i < words.size(); ++i)
        words[i] = Extension::Colorize(words[i], i % 2 == 0 ? Constants::BASE_YELLOW_COLOR : QColor(Qt::white));
    return words.join(' ');
}

void QodQuestionPanel::OnAwake()
{
    Panel::OnAwake();
    txtTitle.SetColoredText(GetTitleText());
    txtWinTitle.SetText(GetString(Strings::GAME_SCENE_QOD_QUESTION_PANEL_WIN_TITLE));
    txtLoseTitle.SetText(GetString(Strings::GAME_SCENE_QOD_QUESTION_PANEL_LOSE_TITLE));
    mTimerLayout->AddListener(this);
    mAnswers->OnAnswerChosen([this](int option) {
        mTimerLayout->PauseTimerAnimation();
        mOnAnswer(option);
    });
}

void QodQuestionPanel::OnStart()
{
    Panel::OnStart();
    AnalyticsManager::Instance()->PanelOpen("qod_question_panel_open");
}

QodQuestionPanel* QodQuestionPanel::SetData(const QuestionOfTheDayResponse& reply, int number, double closesAt, std::function<void(int)> onAnswer)
{
    const Question question = reply.GetQodQuestion();
    mOnAnswer = std::move(onAnswer);
    mAnswer = reply.question.answer;
    mPlayTime = reply.question.play_time;
    mClosesAt = closesAt;
    mQuestion->SetData(question, true);
    mQuestion.Find("goCategoryBadge").SetActive(false);         // a question of the day has no category
    mAnswers->SetData(question.options);
    const QList<AnswerButtonLayout*> buttons = mAnswers->GetAnswerButtons();
    for (int i = 0; i < buttons.size(); ++i)
        View(buttons[i]).Parent().SetActive(i < question.options.size());
    mTimerLayout->SetStage(number);
    return this;
}

void QodQuestionPanel::Show(double time)
{
    Panel::Show(time);
    StartTimer();
}

void QodQuestionPanel::StartTimer()
{
    const double left = mClosesAt - Clock::GetServerTime();
    mTimerLayout->SetStartRemainingTime(left, mPlayTime)->StartTimer(mPlayTime);
    if (left <= 0)
        OnTimeIsOver();
}

// Starts the countdown anew, since it stood still while the game was in the background.
void QodQuestionPanel::OnResume()
{
    Panel::OnResume();
    if (!mResult && mAnswers->GetMarkedOption() == NO_OPTION)
        StartTimer();
}

// ---- The result

void QodQuestionPanel::OnTimeIsOver()
{
    mAnswers->Close();
    StartAnsweredAnimation(false, 0);
}

void QodQuestionPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Panel::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<QuestionOfTheDayAnswerResponse>(data))
        StartAnsweredAnimation(reply->isTrue, reply->GetRewardIndex());
}

void QodQuestionPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Panel::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::QUESTION_OF_THE_DAY_ANSWER_REQUEST && error != Connection::NOT_SIGNED_IN)
        StartAnsweredAnimation(false, 0);
}

void QodQuestionPanel::StartAnsweredAnimation(bool isTrue, int rewardIndex)
{
    if (mResult || mIsLeaving)
        return;
    mResult = {isTrue, rewardIndex};
    mTimerLayout->PauseTimerAnimation();
    Tween::Delay(this, SUSPENSE, [this] { ShowResult(); });
}

void QodQuestionPanel::ShowResult()
{
    const bool isTrue = mResult->first;
    VibrateDevice();
    PlaySound(isTrue ? Audio::CORRECT_ANSWER : Audio::WRONG_ANSWER);
    const View marked = mAnswers->Reveal(isTrue, mAnswer);
    if (isTrue)
        Burst::Play(View(this), marked.WorldPosition());
    const View& banner = isTrue ? winTitleContainer : loseTitleContainer;
    titleContainer.SetActive(false);
    banner.SetScale(0);
    banner.SetActive(true);
    Tween::Scale(banner, 1, 0.5).Ease(QEasingCurve::OutBack);
    Tween::Delay(this, RESULT_STAYS, [this] { Hide(); });
}

// The back key can also close the panel, even before the result is known.
void QodQuestionPanel::Hide(bool willItBeDestroyed)
{
    if (std::exchange(mIsLeaving, true))
        return;
    mTimerLayout->PauseTimerAnimation();
    if (mResult) {
        AnalyticsManager::Instance()->LogEvent("qod_answer", mResult->first ? "correct" : "incorrect");
        QOD_ANSWERED_EVENT.Send(mResult->first, mResult->second);
    } else {
        QOD_LEFT_EVENT.Send();
    }
    Panel::Hide(willItBeDestroyed);
}

QML_CLASS(QodQuestionPanel)
#include "moc_QodQuestionPanel.cpp"
