#include "unshown/HeartAnimation.h"
#include "engine/QmlClass.h"

void HeartAnimation::OnStart()
{
    FallingPictures::OnStart();
    for (QQuickItem* heart : std::as_const(mPlaced))
        StartFall(View(heart));
}

void HeartAnimation::StartFall(const View& heart)
{
    const double size = SizeOf(heart);
    if (size > 0)
        heart.SetAlpha(size);
    Fall(heart, speedRange.x() + size * (speedRange.y() - speedRange.x()), [this] { StartFall(Spawn(0)); });
}

QML_CLASS(HeartAnimation)
#include "moc_HeartAnimation.cpp"
