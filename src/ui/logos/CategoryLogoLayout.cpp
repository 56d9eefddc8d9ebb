#include "ui/logos/CategoryLogoLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void CategoryLogoLayout::PrepareUi()
{
    BaseLayout::PrepareUi();
    rtLogoLayout.SetScale(0);
}

void CategoryLogoLayout::PopIn(std::function<void()> onComplete)
{
    Tween::Scale(rtLogoLayout, 1, 1).Ease(QEasingCurve::OutBack).OnComplete(std::move(onComplete));
}

void CategoryLogoLayout::Nod()
{
    Tween::Rotate(rtLogoLayout, 10, 0.7).PingPong(2).Ease(QEasingCurve::OutQuint);
}

void CategoryLogoLayout::InvokeRepeating(double delay, double period, const std::function<void()>& step)
{
    Tween::Delay(this, delay, [this, period, step] {
        step();
        Tween::Repeat(this, period, step);
    });
}

QML_CLASS(CategoryLogoLayout)
#include "moc_CategoryLogoLayout.cpp"
