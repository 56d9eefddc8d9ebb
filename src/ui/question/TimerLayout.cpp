#include "ui/question/TimerLayout.h"
#include "app/AppConfig.h"
#include "core/Constants.h"
#include "core/Strings.h"
#include "engine/Clock.h"
#include "engine/Palette.h"
#include "engine/QmlClass.h"
#include <cmath>

namespace {
constexpr double EMPTY_BAR = 0.1;           // shortest value of slTime: the players' avatars land at the bar's moving end
constexpr int LAST_SECONDS = 5;             // the timer ticks during these
const Palette::Gradient FILL_GRADIENT{
    {0, Constants::BASE_RED_COLOR}, {0.2, Constants::BASE_RED_COLOR},
    {0.3, Constants::BASE_YELLOW_COLOR}, {0.7, Constants::BASE_YELLOW_COLOR},
    {0.8, Constants::BASE_GREEN_COLOR}, {1, Constants::BASE_GREEN_COLOR}};
}

TimerLayout* TimerLayout::AddListener(ITimerEvents* listener)
{
    mListener = listener;
    return this;
}

double TimerLayout::GetRemainingTime(int startedAt, int seconds)
{
    return startedAt + seconds - Clock::GetServerTime();
}

TimerLayout* TimerLayout::SetStartRemainingTime(double seconds, int maxTime)
{
    mStartRemainingTime = std::clamp(seconds, 0.0, double(qMax(0, maxTime)));
    txtRemainingTimeCount.SetText(Constants::SetRemainingTimeTextMinutesSeconds(std::floor(mStartRemainingTime)));
    return this;
}

TimerLayout* TimerLayout::SetStage(int stage)
{
    mIsTimerInBoosterPanel = true;
    txtPoint.SetActive(false);
    txtStageCount.SetText(QString::number(stage) + ". " + GetString(Strings::GAME_SCENE_BOOSTER_PANEL_QUESTION_STAGE));
    return this;
}

TimerLayout* TimerLayout::StartTimer(int totalTime)
{
    isMyPlayerAnswered = false;
    mIsStarted = true;
    Tween::Cancel(mAnimationId);
    StopTicking();
    if (mStartRemainingTime > 0) {
        mAnimationId = Tween::Value(this, mStartRemainingTime, 0, mStartRemainingTime)
            .OnUpdate([this, totalTime](double seconds) { ShowRemainingTime(seconds, totalTime); })
            .OnComplete([this] {
                StopTicking();
                if (mListener)
                    mListener->OnTimeIsOver();
            });
    }
    ShowRemainingTime(mStartRemainingTime, totalTime);
    return this;
}

void TimerLayout::ShowRemainingTime(double seconds, int totalTime)
{
    const double part = totalTime > 0 ? seconds / totalTime : 0;
    slTime.SetValue(EMPTY_BAR + (1 - EMPTY_BAR) * part);
    if (!mIsTimerInBoosterPanel && !isMyPlayerAnswered)
        ShowPoint((1 - part) * 100);
    mFillImage.SetColor(Palette::ColorAt(FILL_GRADIENT, slTime.Value()));
    txtRemainingTimeCount.SetText(Constants::SetRemainingTimeTextMinutesSeconds(std::ceil(seconds)));
    if (seconds > 0 && seconds < LAST_SECONDS && !Tween::IsTweening(mTicking))
        StartTicking();
}

// Shows the points that a right answer earns now, by the same steps as the server.
void TimerLayout::ShowPoint(double passedPercent)
{
    const QList<ScoreTime>& steps = AppConfig::Instance()->GetParams().score_time_params;
    txtPoint.SetActive(!steps.isEmpty());
    double points = 100, begin = 0;
    for (const ScoreTime& step : steps) {
        const double end = qMin(passedPercent, double(step.limit));
        points -= qMax(0.0, end - begin) * step.multiplier;
        begin = step.limit;
    }
    txtPoint.SetText(GetString(Strings::GAME_SCENE_QUESTION_PANEL_POINT, QString::number(int(points))));
    txtPoint.SetColor(Palette::ColorAt(FILL_GRADIENT, slTime.Value()));
}

void TimerLayout::LockPoint(int lockTime)
{
    isMyPlayerAnswered = true;
    txtPoint.SetActive(true);
    txtPoint.SetText(GetString(Strings::GAME_SCENE_QUESTION_PANEL_POINT, QString::number(lockTime)));
}

void TimerLayout::PauseTimerAnimation()
{
    Tween::Pause(mAnimationId);
    StopTicking();
}

void TimerLayout::ResumeTimerAnimation()
{
    Tween::Resume(mAnimationId);
    StartTicking();
}

void TimerLayout::StartTicking()
{
    PlaySound(Audio::TIMER);
    mTicking = Tween::Repeat(this, 1, [] { PlaySound(Audio::TIMER); });
}

void TimerLayout::StopTicking()
{
    Tween::Cancel(mTicking);
}

QML_CLASS(TimerLayout)
#include "moc_TimerLayout.cpp"
