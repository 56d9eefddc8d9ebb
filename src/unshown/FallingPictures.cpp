#include "unshown/FallingPictures.h"
#include "core/MathUtils.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "engine/Tween.h"

void FallingPictures::OnStart()
{
    if (useSpawnYforFallHeight)
        fallHeight = spawnY * 2.2;
}

double FallingPictures::Random(QPointF range)
{
    return MathUtils::Random(range.x(), range.y());
}

double FallingPictures::SizeOf(const View& picture) const
{
    const double span = scaleRange.y() - scaleRange.x();
    return span > 0 ? qBound(0.0, (picture.LocalScale().x() - scaleRange.x()) / span, 1.0) : 0;
}

View FallingPictures::Spawn(int kind)
{
    View picture(Stage::Instantiate(mKinds.value(kind), this));
    picture.SetScale(Random(scaleRange));
    picture.SetLocalPosition({Random(spawnXRange), spawnY});
    return picture;
}

void FallingPictures::Fall(const View& picture, double seconds, std::function<void()> onEnd)
{
    Tween::Rotate(picture, picture.Rotation() + Random(rotationRange), seconds);
    Tween::Move(picture, picture.LocalPosition() + QPointF(Random(spawnXRange / 2), -fallHeight), seconds)
        .OnComplete([picture, onEnd = std::move(onEnd)] {
            picture.Destroy();
            if (onEnd)
                onEnd();
        });
}

QML_CLASS(FallingPictures)
#include "moc_FallingPictures.cpp"
