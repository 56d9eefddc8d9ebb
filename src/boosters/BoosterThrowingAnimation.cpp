#include "boosters/BoosterThrowingAnimation.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr int FRAMES_BETWEEN = 2;       // frames between two pieces of the trail
}

BoosterThrowingAnimation* BoosterThrowingAnimation::Create(const View& parent, QPointF from)
{
    auto* animation = FromTemplate<BoosterThrowingAnimation>("Prefabs/Items/BoosterThrowingAnimation", parent);
    View(animation).SetWorldPosition(from);
    return animation;
}

BoosterThrowingAnimation* BoosterThrowingAnimation::SetVisuals(const Sprite& boosterSprite)
{
    image.SetSprite(boosterSprite);
    startScale = View(this).LocalScale().x();
    return this;
}

void BoosterThrowingAnimation::GoToTarget(QPointF targetPos, std::optional<QPointF> secondaryTargetPos, bool scaleUpAndDown, bool dieOnComplete,
    double scaleTarget, double animDuration)
{
    const View self(this);
    Tween::CancelAll(this);         // the icon may still be flying
    Tween::Scale(self, startScale * scaleTarget, animDuration / 2).OnComplete([=, this] {
        if (scaleUpAndDown)
            Tween::Scale(self, startScale, animDuration / 2);
    });
    const auto arrive = [this, dieOnComplete] {
        if (dieOnComplete)
            Die();
    };
    Tween::MoveWorld(self, targetPos, secondaryTargetPos ? animDuration : 0.8 * animDuration).Ease(QEasingCurve::InOutQuint).OnComplete([=] {
        if (secondaryTargetPos)
            Tween::MoveWorld(self, *secondaryTargetPos, 0.2 * animDuration).OnComplete(arrive);
        else
            arrive();
    });
}

void BoosterThrowingAnimation::OnUpdate()
{
    BaseLayout::OnUpdate();
    mWay.prepend(View(this).WorldPosition());
    mWay.resize(qMin(mWay.size(), FRAMES_BETWEEN * trailRenderer.size() + 1));
    for (qsizetype i = 0; i < trailRenderer.size(); ++i)
        trailRenderer[i].SetWorldPosition(mWay[qMin(FRAMES_BETWEEN * (i + 1), mWay.size() - 1)]);
}

QML_CLASS(BoosterThrowingAnimation)
#include "moc_BoosterThrowingAnimation.cpp"
