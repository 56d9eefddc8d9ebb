#include "startup/SplashLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include <QRandomGenerator>

namespace {
void Flicker(const View& flame, double scale, double growTime, double degrees, double turnTime)
{
    Tween::Scale(flame, scale, growTime).Loop();
    Tween::Rotate(flame, degrees, turnTime).PingPong();
}

double Trembling()
{
    return QRandomGenerator::global()->generateDouble() * 4 - 2;
}
}

void SplashLayout::OnStart()
{
    BaseLayout::OnStart();
    Flicker(fire1, 1.2, 0.2, 30, 1);
    Flicker(fire2, 1.1, 0.3, 30, 1);
    Flicker(fire3, 1.4, 0.1, 50, 0.5);
    Tween::MoveY(wickContainer, 90, 6);
    for (const View& shape : backgroundShapes)
        Tween::Move(shape, shape.LocalPosition() - QPointF(Trembling(), Trembling()), 0.2).Ease(Tween::Shake()).PingPong();
    for (const View& round : rounds)
        Tween::Scale(round, 1.1, 0.5).PingPong();
}

QML_CLASS(SplashLayout)
#include "moc_SplashLayout.cpp"
