#include "versus/question/VersusAnswerReveal.h"
#include "app/AppVersus.h"
#include "engine/QmlClass.h"
#include "ui/Burst.h"
#include "ui/question/AnswersLayout.h"
#include "ui/question/TimerLayout.h"

namespace {
constexpr double FIRST_LOOK = 0.2, LAST_LOOK = 1.5, FLIGHT_TIME = 1.2, DIM_TIME = 0.4;
}

void VersusAnswerReveal::SetParts(AnswersLayout* answers, TimerLayout* timer, const View& myAvatar)
{
    mAnswers = answers;
    mTimer = timer;
    mMyAvatar = myAvatar;
}

void VersusAnswerReveal::Reset()
{
    Tween::Cancel(mNextStep);
    Tween::CancelAll(mAfterQuestionOverlay.Item());
    Tween::CancelAll(txtScoreAnimation.Item());
    mAfterQuestionOverlay.SetAlpha(0);
    txtScoreAnimation.SetScale(0);
}

void VersusAnswerReveal::Start(const VersusAnswer& answer, int opponentOption, std::function<void()> onComplete)
{
    Reset();
    mNextStep = Tween::Delay(this, FIRST_LOOK, [=, this] {
        ShowAnswer(answer);
        if (const auto match = AppVersus::Instance()->GetVersusMatchData())
            mAnswers->ShowOpponent(opponentOption, match->opponent);
        mNextStep = Tween::Delay(this, LAST_LOOK, [=, this] { ShowOverlay(onComplete); });
    });
}

void VersusAnswerReveal::ShowAnswer(const VersusAnswer& answer)
{
    PlaySound(answer.correct ? Audio::CORRECT_ANSWER : Audio::WRONG_ANSWER);
    const View marked = mAnswers->Reveal(answer.correct, answer.correct_answer);
    if (!answer.correct)
        return;
    Burst::Play(View(this), marked.WorldPosition());
    StartScoreAnimation(answer.score);
}

void VersusAnswerReveal::StartScoreAnimation(int score)
{
    txtScoreAnimation.SetText('+' + QString::number(score));
    txtScoreAnimation.SetWorldPosition(mTimer->GetPointText().WorldPosition());
    Tween::Scale(txtScoreAnimation, 1, FLIGHT_TIME).Ease(QEasingCurve::OutQuart);
    Tween::MoveWorld(txtScoreAnimation, mMyAvatar.WorldPosition(), FLIGHT_TIME).Ease(QEasingCurve::OutQuint).OnComplete([this] {
        txtScoreAnimation.SetScale(0);
    });
}

void VersusAnswerReveal::ShowOverlay(std::function<void()> onComplete)
{
    Tween::Alpha(mAfterQuestionOverlay, 1, DIM_TIME).OnComplete(std::move(onComplete));
}

QML_CLASS(VersusAnswerReveal)
#include "moc_VersusAnswerReveal.cpp"
