#pragma once
#include "engine/Tween.h"
#include "engine/Views.h"

// A label that counts seconds down to zero, as "02:05". It stops silently when it is hidden or gone.
class CountDown : public Label
{
public:
    using Label::Label;
    void StartCounting(double seconds, std::function<void()> onComplete = {});
    void StopCounting();

private:
    TweenId mTween = 0;
    QMetaObject::Connection mHidden;
};
