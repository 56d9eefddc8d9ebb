#include "unshown/SnowAnimation.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include <QRandomGenerator>

void SnowAnimation::OnStart()
{
    FallingPictures::OnStart();
    for (QQuickItem* flake : std::as_const(mPlaced))
        StartFall(View(flake));
    StartNewFlakes();
}

void SnowAnimation::StartFall(const View& flake)
{
    Fall(flake, flake.LocalScale().x() * Random(speedRange));
}

void SnowAnimation::StartNewFlakes()
{
    Tween::Delay(this, Random(spawnRateRange), [this] { StartNewFlakes(); });
    View flake = Spawn(QRandomGenerator::global()->bounded(int(mKinds.size())));
    flake.SetAlpha(0.5 + 0.5 * SizeOf(flake));
    StartFall(flake);
}

QML_CLASS(SnowAnimation)
#include "moc_SnowAnimation.cpp"
