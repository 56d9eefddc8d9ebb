/*
 * Moves the one waiting icon through its life: Spawn creates it, Wait holds it at its place, and
 * Leave or Die lets go of it. Letting go cancels a pending spawn, hides the middle target and
 * clears mAnimation, so that the next icon can be spawned without touching the one still flying.
 */
#include "boosters/MyBoosterAnimation.h"
#include "app/AppContent.h"

namespace {
constexpr double WAITING_SIZE = 4;
}

MyBoosterAnimation::MyBoosterAnimation(const View& panel, const View& midTarget) : mPanel(panel), mMidTarget(midTarget)
{
    // The icon's place moves with the size of the window, or when a phone unfolds.
    for (const auto changed : {&QQuickItem::widthChanged, &QQuickItem::heightChanged})
        connect(panel.Item(), changed, this, &MyBoosterAnimation::Wait, Qt::QueuedConnection);
}

void MyBoosterAnimation::Spawn(const BoosterType& boosterType, QPointF startPos)
{
    // Read before SendBack, which clears mAnimation. A waiting icon gets 0.2 to set off before the
    // new one appears.
    const double delay = mAnimation ? 0.2 : 0;
    // Needs the old mStartPos, so it precedes the assignment below.
    SendBack(0.5);
    Tween::Cancel(mSpawning);
    mBoosterType = boosterType;
    mStartPos = startPos;
    mSpawning = Tween::Delay(this, delay, [this] {
        mAnimation = BoosterThrowingAnimation::Create(mPanel, mStartPos);
        mMidTarget.SetActive(mBoosterType.IsObstacle());
        mAnimation->SetVisuals(AppContent::GetBoosterSprite(mBoosterType.GetId()));
        Wait();
    });
}

void MyBoosterAnimation::Wait()
{
    if (mAnimation)
        mAnimation->GoToTarget(mBoosterType.IsPositive() ? mStartPos : mMidTarget.WorldPosition(), {}, false, false, WAITING_SIZE, 0.3);
}

void MyBoosterAnimation::Leave(QPointF target, std::optional<QPointF> secondaryTarget, double duration)
{
    Tween::Cancel(mSpawning);
    mMidTarget.SetActive(false);
    if (mAnimation)
        mAnimation->GoToTarget(target, secondaryTarget, true, true, 1, duration);
    // The icon destroys itself at the end of its flight; forgotten here, it no longer follows a
    // resize through Wait.
    mAnimation = nullptr;
}

void MyBoosterAnimation::SendBack(double duration)
{
    Leave(mStartPos, {}, duration);
}

void MyBoosterAnimation::SendToTarget(const BoosterType& boosterType, const View& card, const View& point, double duration)
{
    if (boosterType == mBoosterType)
        Leave(card.WorldPosition(), point.WorldPosition(), duration);
}

void MyBoosterAnimation::Die(const BoosterType& boosterType)
{
    if (boosterType == mBoosterType)
        Die();
}

void MyBoosterAnimation::Die()
{
    Tween::Cancel(mSpawning);
    mMidTarget.SetActive(false);
    if (mAnimation)
        mAnimation->Die();
    mAnimation = nullptr;
}
