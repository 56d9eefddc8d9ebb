#include "engine/Tween.h"
#include "engine/Frame.h"
#include "engine/Palette.h"
#include "engine/ViewOwner.h"
#include <QPointer>
#include <cmath>
#include <memory>
#include <vector>

namespace {
// The layout to which an item belongs, if its tweens wait while it is hidden. See ViewOwner::RestWhileHidden.
ViewOwner* FindRestingLayout(QObject* owner)
{
    for (auto* item = qobject_cast<QQuickItem*>(owner); item; item = item->parentItem()) {
        if (auto* layout = qobject_cast<ViewOwner*>(item))
            return layout->RestsWhileHidden() ? layout : nullptr;
    }
    return nullptr;
}
}

struct Tween::Entry
{
    TweenId id = 0;
    QPointer<QObject> owner;
    QPointer<ViewOwner> restingLayout;
    double from = 0, to = 1, seconds = 0, delay = 0, elapsed = 0;
    int loops = 1;
    bool isPingPong = false, isBackwards = false, isStarted = false, isPaused = false, isCancelled = false, isCall = false;
    QEasingCurve curve;
    std::function<void()> onStart, onComplete, onLoop;
    std::function<std::function<void(double)>()> begin;
    std::function<void(double)> follow, onUpdate;

    bool IsWaiting() const { return isPaused || isCancelled || (restingLayout && !View(restingLayout).IsDrawn()); }

    void Apply(double progress)
    {
        const double value = from + (to - from) * curve.valueForProgress(isBackwards ? 1 - progress : progress);
        if (follow)
            follow(value);
        if (onUpdate && owner && !isCancelled)
            onUpdate(value);
    }

    // Returns whether the tween goes on.
    bool Advance(double delta)
    {
        elapsed += delta;
        if (elapsed < delay)
            return true;
        if (!isStarted) {
            isStarted = true;
            if (begin)
                follow = begin();
            if (onStart)
                onStart();
        }
        while (owner && !isCancelled && elapsed - delay >= seconds) {
            Apply(1);
            if (!owner || isCancelled)
                return false;
            if (onLoop)
                onLoop();
            if (loops > 0 && --loops == 0) {
                if (onComplete && owner && !isCancelled)
                    onComplete();
                return false;
            }
            elapsed -= seconds;
            isBackwards = isPingPong && !isBackwards;
            if (seconds <= 0)
                return true;        // an endless loop of 0 seconds runs once in each frame
        }
        if (owner && !isCancelled)
            Apply((elapsed - delay) / seconds);
        return owner && !isCancelled;
    }
};

struct Tween::Running : QObject
{
    std::vector<std::shared_ptr<Entry>> entries;
    int lastId = 0;

    Running()
    {
        Frame::EachFrame(this, Frame::TWEENS, [this] {
            const auto copy = entries;
            for (const auto& entry : copy) {
                if (!entry->owner || (!entry->IsWaiting() && !entry->Advance(Frame::Delta())))
                    entry->isCancelled = true;
            }
            std::erase_if(entries, [](const auto& entry) { return entry->isCancelled; });
        });
    }

    static Running& Get()
    {
        static auto* sRunning = new Running;    // never deleted: some owners live longer than static objects
        return *sRunning;
    }

    Entry* Find(TweenId id) const
    {
        for (const auto& entry : entries) {
            if (entry->id == id && !entry->isCancelled)
                return entry.get();
        }
        return nullptr;
    }
};

Tween::Tween(QObject* owner, double seconds)
{
    auto& running = Running::Get();
    mId = ++running.lastId;
    mEntry = new Entry;
    mEntry->id = mId;
    mEntry->owner = owner;
    mEntry->restingLayout = FindRestingLayout(owner);
    mEntry->seconds = qMax(0.0, seconds);
}

Tween::~Tween()
{
    std::shared_ptr<Entry> entry(mEntry);
    if (!entry || !entry->owner)
        return;
    Running::Get().entries.push_back(entry);
    if (entry->seconds + entry->delay == 0 && !entry->Advance(0))
        entry->isCancelled = true;
}

Tween Tween::Value(QObject* owner, double from, double to, double seconds)
{
    Tween tween(owner, seconds);
    tween.mEntry->from = from;
    tween.mEntry->to = to;
    return tween;
}

Tween Tween::Delay(QObject* owner, double seconds, std::function<void()> action)
{
    Tween tween(owner, seconds);
    tween.mEntry->isCall = true;
    tween.mEntry->onComplete = std::move(action);
    return tween;
}

Tween Tween::Repeat(QObject* owner, double interval, std::function<void()> action)
{
    Tween tween(owner, interval);
    tween.mEntry->isCall = true;
    tween.mEntry->loops = -1;
    tween.mEntry->onLoop = std::move(action);
    return tween;
}

namespace {
double Between(double from, double to, double way) { return from + (to - from) * way; }
QPointF Between(QPointF from, QPointF to, double way) { return from + (to - from) * way; }
QColor Between(const QColor& from, const QColor& to, double way) { return Palette::Mix(from, to, way); }

// Some curves swing past their end. A view that shrinks to 0 must stop there: a negative factor would mirror it for a moment.
double BetweenFactors(double from, double to, double way)
{
    const double factor = Between(from, to, way);
    return from >= 0 && to >= 0 ? qMax(0.0, factor) : factor;
}

struct Factors : QPointF
{
    Factors(QPointF factors) : QPointF(factors) {}
};

Factors Between(const Factors& from, const Factors& to, double way)
{
    return QPointF(BetweenFactors(from.x(), to.x(), way), BetweenFactors(from.y(), to.y(), way));
}
}

// `get` reads where the view is when the tween starts; `set` moves it from there.
template <class Target, class Get, class Set>
Tween Tween::Follow(const View& view, const Target& target, double seconds, Get get, Set set)
{
    Tween tween(view.Item(), seconds);
    tween.mEntry->begin = [moved = View(view.Item()), target, get, set] {
        return [moved, from = Target(std::invoke(get, moved)), target, set](double way) { std::invoke(set, moved, Between(from, target, way)); };
    };
    return tween;
}

Tween Tween::Move(const View& view, QPointF target, double seconds)
{
    return Follow(view, target, seconds, &View::LocalPosition, &View::SetLocalPosition);
}

Tween Tween::MoveX(const View& view, double x, double seconds)
{
    return Follow(view, x, seconds, [](const View& moved) { return moved.LocalPosition().x(); }, &View::SetLocalPositionX);
}

Tween Tween::MoveY(const View& view, double y, double seconds)
{
    return Follow(view, y, seconds, [](const View& moved) { return moved.LocalPosition().y(); }, &View::SetLocalPositionY);
}

Tween Tween::MoveWorld(const View& view, QPointF target, double seconds)
{
    return Follow(view, target, seconds, &View::WorldPosition, &View::SetWorldPosition);
}

Tween Tween::Scale(const View& view, double factor, double seconds)
{
    return Follow(view, Factors({factor, factor}), seconds, &View::LocalScale, &View::SetLocalScale);
}

Tween Tween::ScaleX(const View& view, double factor, double seconds)
{
    return Follow(view, Factors({factor, 0}), seconds, &View::LocalScale, [](const View& moved, QPointF factors) { moved.SetLocalScaleX(factors.x()); });
}

Tween Tween::ScaleY(const View& view, double factor, double seconds)
{
    return Follow(view, Factors({0, factor}), seconds, &View::LocalScale, [](const View& moved, QPointF factors) { moved.SetLocalScaleY(factors.y()); });
}

Tween Tween::Rotate(const View& view, double degrees, double seconds)
{
    return Follow(view, degrees, seconds, &View::Rotation, &View::SetRotation);
}

Tween Tween::Alpha(const View& view, double alpha, double seconds)
{
    return Follow(view, alpha, seconds, &View::Alpha, &View::SetAlpha);
}

Tween Tween::Color(const View& view, const QColor& color, double seconds)
{
    return Follow(view, color, seconds, &View::Color, &View::SetColor);
}

Tween& Tween::Ease(const QEasingCurve& curve)
{
    mEntry->curve = curve;
    return *this;
}

Tween& Tween::After(double seconds)
{
    mEntry->delay = qMax(0.0, seconds);
    return *this;
}

Tween& Tween::Loop(int count)
{
    mEntry->loops = count;
    return *this;
}

Tween& Tween::PingPong(int count)
{
    mEntry->isPingPong = true;
    return Loop(count);
}

Tween& Tween::OnStart(std::function<void()> action)
{
    mEntry->onStart = std::move(action);
    return *this;
}

Tween& Tween::OnUpdate(std::function<void(double)> step)
{
    mEntry->onUpdate = std::move(step);
    return *this;
}

Tween& Tween::OnComplete(std::function<void()> action)
{
    mEntry->onComplete = std::move(action);
    return *this;
}

void Tween::Cancel(TweenId id)
{
    if (Entry* entry = Running::Get().Find(id))
        entry->isCancelled = true;
}

void Tween::CancelAll(const QObject* owner)
{
    for (const auto& entry : Running::Get().entries)
        entry->isCancelled |= entry->owner == owner;
}

void Tween::Pause(TweenId id)
{
    if (Entry* entry = Running::Get().Find(id))
        entry->isPaused = true;
}

void Tween::Resume(TweenId id)
{
    if (Entry* entry = Running::Get().Find(id))
        entry->isPaused = false;
}

bool Tween::IsTweening(const QObject* owner)
{
    const auto& entries = Running::Get().entries;
    return std::any_of(entries.cbegin(), entries.cend(), [owner](const auto& entry) { return entry->owner == owner && !entry->isCancelled && !entry->isCall; });
}

bool Tween::IsTweening(TweenId id)
{
    return Running::Get().Find(id);
}

QEasingCurve Tween::Shake()
{
    QEasingCurve curve;
    curve.setCustomType([](qreal progress) { return std::sin(progress * 8 * M_PI) * (1 - progress); });
    return curve;
}
