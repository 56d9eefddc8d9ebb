#pragma once
#include "core/BaseLayout.h"

// Turns at the top of a chat while an older page is on its way.
class ChatIndicatorLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = false) override;
    void PauseIndicatorAnimation();

private:
    View imgIndicator{this, "imgIndicator"};
    int mIndicatorAnimationId = 0;
};
