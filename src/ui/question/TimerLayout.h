#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

class ITimerEvents
{
public:
    virtual ~ITimerEvents() = default;
    virtual void OnTimeIsOver() = 0;
};

// The countdown of a question or of a booster phase. For a question it also shows the points that a right answer earns now.
//
//     mTimerLayout->AddListener(this)->SetStartRemainingTime(7.4, 10)->StartTimer(10);
class TimerLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    TimerLayout* AddListener(ITimerEvents* listener);       // replaces the former listener
    TimerLayout* SetStartRemainingTime(double seconds, int maxTime);
    virtual TimerLayout* SetStage(int stage);               // shows a question's number in place of the points from now on
    TimerLayout* StartTimer(int totalTime);                 // with a remaining time of 0 OnTimeIsOver isn't called
    void LockPoint(int lockTime);                           // the player has answered: shows the points of this answer from now on
    void PauseTimerAnimation();
    void ResumeTimerAnimation();
    bool IsStarted() const { return mIsStarted; }

    // Seconds left of a phase that began at `startedAt`, in the server's time, and lasts `seconds`.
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
