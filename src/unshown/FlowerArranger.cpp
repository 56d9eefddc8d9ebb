#include "unshown/FlowerArranger.h"
#include "core/MathUtils.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"

QList<QPointF> FlowerArranger::GeneratePoissonPoints(int pointCount, double width, double height) const
{
    QList<QPointF> points;
    for (int attempts = 0; points.size() < pointCount;) {
        const QPointF candidate(MathUtils::Random(0, width), MathUtils::Random(0, height));
        if (attempts > pointCount * 10)
            return points << candidate;
        const bool isTooClose = std::any_of(points.cbegin(), points.cend(), [&](QPointF point) {
            return std::hypot(point.x() - candidate.x(), point.y() - candidate.y()) < minDistanceForFlowers;
        });
        if (isTooClose)
            ++attempts;
        else
            points.append(candidate);
    }
    return points;
}

void FlowerArranger::PlaceFlowers()
{
    const QSizeF area = areaToPlaceFlowers->size();
    const QList<QPointF> points = GeneratePoissonPoints(amountOfFlowers, area.width(), area.height());
    for (int i = 0; i < points.size(); ++i) {
        Image flower{View(Stage::Instantiate(flowerImageToClone, areaToPlaceFlowers))};
        flower.Item()->setObjectName(nameForFlowerObjects + QString::number(i));
        flower.Item()->setProperty("tag", tagForFlowerObjects);
        flower.SetSprite(Sprites::Get(flowerSprites.value(QRandomGenerator::global()->bounded(int(flowerSprites.size())))));
        const double size = MathUtils::Random(sizeForFlowerObjects.x(), sizeForFlowerObjects.y());
        flower.Item()->setSize({size, size});
        flower.SetRotation(MathUtils::Random(0, 360));
        flower.SetLocalPosition(points[i] - QPointF(area.width(), area.height()) / 2);
        flowers.append(flower);
    }
}

void FlowerArranger::OnUpdate()
{
    if (!Input::WentKeyDown(Qt::Key_Space))
        return;
    qDebug("Resetting flowers");
    for (const View& flower : flowers)
        flower.Destroy();
    flowers.clear();
    PlaceFlowers();
}

QML_CLASS(FlowerArranger)
#include "moc_FlowerArranger.cpp"
