#include "engine/Frame.h"
#include "engine/MainThread.h"
#include <QAbstractAnimation>
#include <QPointer>

namespace {
constexpr double LONGEST_FRAME = 1.0 / 3;      // a longer stall counts only so much, so that no animation jumps to its end

struct Step
{
    QPointer<QObject> owner;
    Frame::Order order;
    std::function<void()> run;
};

QList<Step> sSteps;
double sTime = 0;
double sDelta = 0;

void Run(Frame::Order order)
{
    const QList<Step> copy = sSteps;
    for (const Step& step : copy) {
        if (step.order == order && step.owner)
            step.run();
    }
}

class Loop : public QAbstractAnimation
{
public:
    int duration() const override { return -1; }

protected:
    void updateCurrentTime(int milliseconds) override
    {
        const int passed = milliseconds - std::exchange(mLast, milliseconds);
        if (passed <= 0)
            return;
        sDelta = qMin(passed / 1000.0, LONGEST_FRAME);
        sTime += sDelta;
        sSteps.removeIf([](const Step& step) { return step.owner.isNull(); });
        Run(Frame::UPDATE);
        MainThread::RunPosted();
        Run(Frame::TWEENS);
        Run(Frame::LATE);
    }

private:
    int mLast = 0;
};
}

void Frame::Start()
{
    static auto* sLoop = new Loop;      // never deleted: when static objects are deleted, Qt's timers are already gone
    if (sLoop->state() != QAbstractAnimation::Running)
        sLoop->start();
}

double Frame::Time()
{
    return sTime;
}

double Frame::Delta()
{
    return sDelta;
}

void Frame::EachFrame(QObject* owner, Order order, std::function<void()> step)
{
    sSteps.append({owner, order, std::move(step)});
}
