#pragma once
#include "boosters/BoosterThrowingAnimation.h"
#include "engine/Tween.h"
#include "protocol/BoosterType.h"

// The icon of the booster that the player is about to use. It comes out of its slot and waits, large, until the server has
// answered: an obstacle in the middle of the screen, any other one over its slot. There is one at a time.
class MyBoosterAnimation : public QObject
{
public:
    MyBoosterAnimation(const View& panel, const View& midTarget);

    void Spawn(const BoosterType& boosterType, QPointF startPos);
    void SendBack(double duration);                                 // it will not be used
    void SendToTarget(const BoosterType& boosterType, const View& card, const View& point, double duration);     // unless another one waits
    void Die(const BoosterType& boosterType);                       // at once, unless another one waits
    void Die();

private:
    void Wait();
    void Leave(QPointF target, std::optional<QPointF> secondaryTarget, double duration);

    View mPanel;
    View mMidTarget;                                                // active while something waits there
    QPointer<BoosterThrowingAnimation> mAnimation;                  // the one that waits
    BoosterType mBoosterType = BoosterType::NONE;
    QPointF mStartPos;
    TweenId mSpawning = 0;
};
