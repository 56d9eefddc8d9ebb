#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

// The wheel that turns at the top of a chat while older messages are awaited. It hides when they don't come in time; then scrolling
// asks for them again.
class ChatIndicatorLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = false) override;
    void PauseIndicatorAnimation();
    bool IsPageAwaited() const;

private:
    View imgIndicator{this, "imgIndicator"};
    TweenId mIndicatorAnimationId = 0, mPageTimer = 0;
};
