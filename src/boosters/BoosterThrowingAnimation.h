#pragma once
#include "core/BaseLayout.h"

// A booster's icon on its way from one place of the screen to another, with a trail. Places are in the coordinates of View::WorldPosition.
//
//     BoosterThrowingAnimation::Create(this, from)->SetVisuals(icon)->GoToTarget(target, {}, true, true, 2, 1);
class BoosterThrowingAnimation : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static BoosterThrowingAnimation* Create(const View& parent, QPointF from);
    BoosterThrowingAnimation* SetVisuals(const Sprite& boosterSprite);

    // A second target is reached through the first. On the way it grows to `scaleTarget` times its size, and may shrink again.
    void GoToTarget(QPointF targetPos, std::optional<QPointF> secondaryTargetPos, bool scaleUpAndDown, bool dieOnComplete, double scaleTarget, double animDuration);
    void Die() { View(this).Destroy(); }

protected:
    void OnUpdate() override;

private:
    Image image{this, "image"};
    ViewList<> trailRenderer{this, "trailRenderer"};
    double startScale = 1;
    QList<QPointF> mWay;            // where the icon was in the last frames, the newest first
};
