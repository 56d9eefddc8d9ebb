#pragma once
#include "unshown/FallingPictures.h"

// Snowflakes that keep falling. Each starts at another time.
class SnowAnimation : public FallingPictures
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlListProperty<QQmlComponent> snowObjs READ Kinds)
    Q_PROPERTY(QQmlListProperty<QQuickItem> currentSnows READ Placed)
    Q_PROPERTY(QPointF spawnRateRange MEMBER spawnRateRange)        // seconds between two flakes

protected:
    void OnStart() override;

private:
    void StartFall(const View& flake);
    void StartNewFlakes();

    QPointF spawnRateRange{0.2, 0.6};
};
