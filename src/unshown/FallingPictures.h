#pragma once
#include "core/BaseLayout.h"
#include <QQmlComponent>
#include <QQmlListProperty>

// Pictures that fall down across a view, each with a drift, a spin and a speed of its own. The ranges are Qt.point(least, most).
class FallingPictures : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QPointF speedRange MEMBER speedRange)            // subclasses make the seconds of a fall from it
    Q_PROPERTY(QPointF rotationRange MEMBER rotationRange)      // degrees during the fall
    Q_PROPERTY(QPointF scaleRange MEMBER scaleRange)
    Q_PROPERTY(QPointF spawnXRange MEMBER spawnXRange)          // at the start; half of it is the sideways drift during the fall
    Q_PROPERTY(double spawnY MEMBER spawnY)
    Q_PROPERTY(double fallHeight MEMBER fallHeight)
    Q_PROPERTY(bool useSpawnYforFallHeight MEMBER useSpawnYforFallHeight)       // fallHeight becomes 2.2 times spawnY

protected:
    FallingPictures() { RestWhileHidden(); }
    void OnStart() override;

    static double Random(QPointF range);
    double SizeOf(const View& picture) const;                   // 0 for the smallest, 1 for the largest
    View Spawn(int kind);
    void Fall(const View& picture, double seconds, std::function<void()> onEnd = {});

    QQmlListProperty<QQmlComponent> Kinds() { return {this, &mKinds}; }
    QQmlListProperty<QQuickItem> Placed() { return {this, &mPlaced}; }

    QList<QQmlComponent*> mKinds;
    QList<QQuickItem*> mPlaced;
    QPointF speedRange{4, 8}, rotationRange{-180, 180}, scaleRange{0.5, 1}, spawnXRange{-500, 500};
    double spawnY = 1000, fallHeight = 2200;
    bool useSpawnYforFallHeight = false;
};
