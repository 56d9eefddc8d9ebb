#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

// Turns at the top of a chat while a page of messages is on its way. It gives up after a while; then scrolling asks again.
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
