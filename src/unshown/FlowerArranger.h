#pragma once
#include "core/BaseLayout.h"
#include <QQmlComponent>

// Scatters flowers over an area, none too close to another. The Space key scatters them anew.
class FlowerArranger : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList flowerSprites MEMBER flowerSprites)
    Q_PROPERTY(QQmlComponent* flowerImageToClone MEMBER flowerImageToClone)
    Q_PROPERTY(QQuickItem* areaToPlaceFlowers MEMBER areaToPlaceFlowers)
    Q_PROPERTY(int amountOfFlowers MEMBER amountOfFlowers)
    Q_PROPERTY(QString tagForFlowerObjects MEMBER tagForFlowerObjects)
    Q_PROPERTY(QString nameForFlowerObjects MEMBER nameForFlowerObjects)
    Q_PROPERTY(QPointF sizeForFlowerObjects MEMBER sizeForFlowerObjects)        // Qt.point(least, most)
    Q_PROPERTY(int minDistanceForFlowers MEMBER minDistanceForFlowers)

public:
    // Returns random points that are at least minDistanceForFlowers apart. Gives up after ten misses for each point: then there may be
    // fewer points, and the last one may be too close to another.
    QList<QPointF> GeneratePoissonPoints(int pointCount, double width, double height) const;

protected:
    void OnStart() override { PlaceFlowers(); }
    void OnUpdate() override;

private:
    void PlaceFlowers();

    QStringList flowerSprites;
    QQmlComponent* flowerImageToClone = nullptr;
    QQuickItem* areaToPlaceFlowers = this;
    int amountOfFlowers = 70;
    QString tagForFlowerObjects, nameForFlowerObjects;
    QPointF sizeForFlowerObjects{40, 90};
    int minDistanceForFlowers = 10;
    QList<View> flowers;
};
