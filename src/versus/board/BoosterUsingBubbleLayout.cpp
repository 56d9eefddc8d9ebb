#include "versus/board/BoosterUsingBubbleLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double TIME = 0.3;        // seconds in which the bubble grows or shrinks, and for which it shows each picture
}

void BoosterUsingBubbleLayout::Show(double time)
{
    Tween::CancelAll(this);
    Tween::Scale(View(this), 1, time).Ease(QEasingCurve::OutBack);
    ChangeSprite();
    Tween::Repeat(this, TIME, [this] { ChangeSprite(); });
}

void BoosterUsingBubbleLayout::Hide(bool)
{
    Tween::CancelAll(this);
    Tween::Scale(View(this), 0, TIME).Ease(QEasingCurve::OutBack);
}

void BoosterUsingBubbleLayout::ChangeSprite()
{
    const QList<Sprite> pictures = AppContent::GetIdleBoosterSprites();
    mBoosterIndex = (mBoosterIndex + 1) % int(pictures.size());
    imgBooster.SetSprite(pictures[mBoosterIndex]);
}

QML_CLASS(BoosterUsingBubbleLayout)
#include "moc_BoosterUsingBubbleLayout.cpp"
