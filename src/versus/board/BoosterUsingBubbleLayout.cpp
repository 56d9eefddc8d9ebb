#include "versus/board/BoosterUsingBubbleLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double TIME = 0.3;        // to grow, to shrink, and of each picture
}

void BoosterUsingBubbleLayout::AssignObjects()
{
    BaseLayout::AssignObjects();
    mIdleBoosterSprites = AppContent::GetIdleBoosterSprites();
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
    mBoosterIndex = (mBoosterIndex + 1) % int(mIdleBoosterSprites.size());
    imgBooster.SetSprite(mIdleBoosterSprites[mBoosterIndex]);
}

QML_CLASS(BoosterUsingBubbleLayout)
#include "moc_BoosterUsingBubbleLayout.cpp"
