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
    void SendBack(double duration);                                 // the booster won't be used: its icon flies back to the slot
    void SendToTarget(const BoosterType& boosterType, const View& card, const View& point, double duration);     // ignored if the icon of another booster waits
    void Die(const BoosterType& boosterType);                       // ignored if the icon of another booster waits
    void Die();

private:
    void Wait();
    void Leave(QPointF target, std::optional<QPointF> secondaryTarget, double duration);

    View mPanel;
    View mMidTarget;                                                // active while an icon waits there
    QPointer<BoosterThrowingAnimation> mAnimation;                  // the icon that waits
    BoosterType mBoosterType = BoosterType::NONE;
    QPointF mStartPos;
    TweenId mSpawning = 0;
};
