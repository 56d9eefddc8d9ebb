#include "social/chat/ChatIndicatorLayout.h"
#include "engine/QmlClass.h"

namespace {
constexpr double ANSWER_TIME_LIMIT = 10;
}

void ChatIndicatorLayout::Show(double)
{
    Tween::CancelAll(this);
    Tween::Scale(View(this), 1, 0.1).Ease(QEasingCurve::InQuint);
    if (mIndicatorAnimationId)
        Tween::Resume(mIndicatorAnimationId);
    else
        mIndicatorAnimationId = Tween::Rotate(imgIndicator, -360, 0.5).Loop();
    mPageTimer = Tween::Delay(this, ANSWER_TIME_LIMIT, [this] { Hide(); });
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

bool ChatIndicatorLayout::IsPageAwaited() const
{
    return Tween::IsTweening(mPageTimer);
}

QML_CLASS(ChatIndicatorLayout)
#include "moc_ChatIndicatorLayout.cpp"
