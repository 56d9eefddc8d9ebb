#include "social/chat/ChatIndicatorLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void ChatIndicatorLayout::Show(double)
{
    Tween::CancelAll(this);
    Tween::Scale(View(this), 1, 0.1).Ease(QEasingCurve::InQuint);
    if (mIndicatorAnimationId)
        Tween::Resume(mIndicatorAnimationId);
    else
        mIndicatorAnimationId = Tween::Rotate(imgIndicator, -360, 0.5).Loop();
}

void ChatIndicatorLayout::Hide(bool)
{
    Tween::CancelAll(this);
    Tween::Scale(View(this), 0, 0.1).Ease(QEasingCurve::InQuint);
    PauseIndicatorAnimation();
}

void ChatIndicatorLayout::PauseIndicatorAnimation()
{
    Tween::Pause(mIndicatorAnimationId);
}

QML_CLASS(ChatIndicatorLayout)
#include "moc_ChatIndicatorLayout.cpp"
