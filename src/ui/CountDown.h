#pragma once
#include "engine/Tween.h"
#include "engine/Views.h"

// A label that counts seconds down to zero, written as "02:05". Hiding or destroying it ends the count without a call of onComplete.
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
