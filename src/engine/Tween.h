#pragma once
#include <QEasingCurve>
#include <QPointF>
#include <functional>
#include <utility>

class QColor;
class QObject;
class View;

using TweenId = int;     // id of a tween or delayed call, by which it can be cancelled; 0: none

// Animations and delayed calls, on the frame clock. Each belongs to an owner and ends with it, without a call of OnComplete.
//
//     Tween::Value(this, 0, 1, 0.4).Ease(QEasingCurve::OutQuint).OnUpdate([this](double shown) { … }).OnComplete([this] { … });
//     mTimer = Tween::Delay(this, 3, [this] { … });
//
// A tween starts at the end of the statement that creates it. A tween of 0 seconds is over by then.
class Tween
{
public:
    static Tween Value(QObject* owner, double from, double to, double seconds);
    static Tween Delay(QObject* owner, double seconds, std::function<void()> action);
    static Tween Repeat(QObject* owner, double interval, std::function<void()> action);

    // These change a view from the state that it has when they start, after any delay. The view is their owner.
    static Tween Move(const View& view, QPointF localPosition, double seconds);
    static Tween MoveX(const View& view, double localX, double seconds);
    static Tween MoveY(const View& view, double localY, double seconds);
    static Tween MoveWorld(const View& view, QPointF worldPosition, double seconds);
    static Tween Scale(const View& view, double factor, double seconds);
    static Tween ScaleX(const View& view, double factor, double seconds);
    static Tween ScaleY(const View& view, double factor, double seconds);
    static Tween Rotate(const View& view, double degrees, double seconds);    // counter-clockwise, to this angle
    static Tween Alpha(const View& view, double alpha, double seconds);
    static Tween Color(const View& view, const QColor& color, double seconds);

    Tween& Ease(const QEasingCurve& curve);
    Tween& After(double seconds);                   // waits before it starts
    Tween& Loop(int count = -1);                    // −1: until cancelled
    Tween& PingPong(int count = -1);                // to and fro; each way counts as one
    Tween& OnStart(std::function<void()> action);
    Tween& OnUpdate(std::function<void(double)> step);
    Tween& OnComplete(std::function<void()> action);
    operator TweenId() const { return mId; }

    static void Cancel(TweenId id);                     // OnComplete is not called
    static void CancelAll(const QObject* owner);
    static void Pause(TweenId id);
    static void Resume(TweenId id);
    static bool IsTweening(const QObject* owner);   // Delay and Repeat don't count
    static bool IsTweening(TweenId id);
    static QEasingCurve Shake();                    // swings around the start, less and less

    Tween(Tween&& other) noexcept : mId(other.mId), mEntry(std::exchange(other.mEntry, nullptr)) {}
    ~Tween();

private:
    struct Entry;
    struct Running;
    Tween(QObject* owner, double seconds);
    template <class Target, class Get, class Set>
    static Tween Follow(const View& view, const Target& target, double seconds, Get get, Set set);

    TweenId mId;
    Entry* mEntry;
};
