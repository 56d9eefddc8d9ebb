#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

class ITimerEvents
{
public:
    virtual ~ITimerEvents() = default;
    virtual void OnTimeIsOver() = 0;
};

// The countdown of a question or of a booster phase, with what a right answer would still earn.
//
//     mTimerLayout->AddListener(this)->SetStartRemainingTime(7.4, 10)->StartTimer(10);
class TimerLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    TimerLayout* AddListener(ITimerEvents* listener);       // the only one
    TimerLayout* SetStartRemainingTime(double seconds, int maxTime);
    virtual TimerLayout* SetStage(int stage);               // from then on it tells the number of the next question in place of points
    TimerLayout* StartTimer(int totalTime);                 // a start at 0 is no start: the listener hears nothing
    void LockPoint(int lockTime);                           // the player has answered
    void PauseTimerAnimation();
    void ResumeTimerAnimation();
    bool IsStarted() const { return mIsStarted; }

    // What is left of a phase that began at this server time.
    static double GetRemainingTime(int startedAt, int seconds);

    const View& GetFillHandle() const { return mFillHandleTransform; }      // the moving end of the bar
    const Label& GetPointText() const { return txtPoint; }

protected:
    Label txtStageCount{this, "txtStageCount"};

private:
    void ShowRemainingTime(double seconds, int totalTime);
    void ShowPoint(double passedPercent);
    void StartTicking();
    void StopTicking();

    Slider slTime{this, "slTime"};
    Label txtRemainingTimeCount{this, "txtRemainingTimeCount"};
    Label txtPoint{this, "txtPoint"};
    View mFillImage{this, "mFillImage"};
    View mFillHandleTransform{this, "mFillHandleTransform"};

    ITimerEvents* mListener = nullptr;
    TweenId mAnimationId = 0, mTicking = 0;
    double mStartRemainingTime = 0;
    bool mIsStarted = false;
    bool mIsTimerInBoosterPanel = false;
    bool isMyPlayerAnswered = false;
};
