#include "ui/logos/ScienceLogoLayout.h"
#include "core/MathUtils.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void ScienceLogoLayout::OnStart()
{
    PopIn([this] {
        mBottle1Bubble1FirstPos = imgBottle1Bubble1.LocalPosition();
        mBottle1Bubble2FirstPos = imgBottle1Bubble2.LocalPosition();
        mBottle2Bubble1FirstPos = imgBottle2Bubble1.LocalPosition();
        mBottle2Bubble2FirstPos = imgBottle2Bubble2.LocalPosition();
        StartLiquidAnimation(rtLiquidMask1, rtLiquidBack1, rtLiquidFront1);
        Tween::Delay(this, 1.5, [this] { StartLiquidAnimation(rtLiquidMask2, rtLiquidBack2, rtLiquidFront2); });
        StartBottle1Animation(0);
        StartBottle2Animation(0);
    });
}

// Two layers of waves slide in opposite directions, until the end of `back` reaches the edge of `mask`.
void ScienceLogoLayout::StartLiquidAnimation(const View& mask, const View& back, const View& front)
{
    const double way = back.GetWidth() - mask.GetWidth();
    Tween::MoveX(back, back.LocalPosition().x() - way, 3).PingPong().Ease(QEasingCurve::InOutSine);
    Tween::MoveX(front, front.LocalPosition().x() + way, 3).PingPong().Ease(QEasingCurve::InOutSine);
}

void ScienceLogoLayout::StartBottle1Animation(int luckyNumber)
{
    const bool isFirst = luckyNumber == -1;
    Rise(isFirst ? imgBottle1Bubble1 : imgBottle1Bubble2, isFirst ? mBottle1Bubble1FirstPos : mBottle1Bubble2FirstPos, 260, isFirst ? -20 : 10,
         mBobble1Particle, MathUtils::Random(0, 3), [this] { StartBottle1Animation(MathUtils::GetRandomSign()); });
}

void ScienceLogoLayout::StartBottle2Animation(int luckyNumber)
{
    const bool isFirst = luckyNumber == -1;
    Rise(isFirst ? imgBottle2Bubble1 : imgBottle2Bubble2, isFirst ? mBottle2Bubble1FirstPos : mBottle2Bubble2FirstPos, 170, isFirst ? -20 : 10,
         mBobble2Particle, MathUtils::Random(2, 5), [this] { StartBottle2Animation(MathUtils::GetRandomSign()); });
}

void ScienceLogoLayout::Rise(const View& bubble, QPointF from, double height, double sway, const View& particle, double pause, const std::function<void()>& next)
{
    bubble.SetLocalPosition(from);
    bubble.SetScale(0);
    Tween::Scale(bubble, 1, 0.1).Ease(QEasingCurve::InQuart);
    Tween::MoveX(bubble, sway, 0.5).PingPong(4);
    Tween::MoveY(bubble, height, 2).OnComplete([=, this] {
        bubble.SetScale(0);
        particle.SetLocalPosition(bubble.LocalPosition());
        particle.SetScale(0.2);
        particle.SetAlpha(1);
        Tween::Scale(particle, 1, 0.3).Ease(QEasingCurve::OutCubic);
        Tween::Alpha(particle, 0, 0.3);
        Tween::Delay(this, pause, next);
    });
}

QML_CLASS(ScienceLogoLayout)
#include "moc_ScienceLogoLayout.cpp"
