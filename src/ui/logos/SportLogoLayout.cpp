#include "ui/logos/SportLogoLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void SportLogoLayout::OnStart()
{
    PopIn();
    InvokeRepeating(0.7, 5, [this] { StartBallAnim(); });
}

void SportLogoLayout::StartBallAnim()
{
    // OutQuad slows the ball down towards the top.
    Tween::MoveY(rtBall, 45, 0.4).PingPong(4).Ease(QEasingCurve::OutQuad);
    Tween::Value(rtBallShadow.Item(), 1, 0.3, 0.4).PingPong(4).Ease(QEasingCurve::OutQuad)
        .OnUpdate([this](double width) { rtBallShadow.SetLocalScaleX(width); });
}

QML_CLASS(SportLogoLayout)
#include "moc_SportLogoLayout.cpp"
