#pragma once
#include "engine/MovingSprite.h"
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

// Shows a MovingSprite as large as fits, and moves it while it can be seen. With a `cutRadius` of 0 or more the sprite fills the
// whole item instead: its background gets round corners of this radius, and layers that would stick out are hidden.
class MovingPicture : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit MovingPicture(QQuickItem* parent = nullptr);

    const MovingSprite& GetSprite() const { return mSprite; }
    void SetSprite(const MovingSprite& sprite, double cutRadius = -1);

protected:
    void geometryChange(const QRectF& geometry, const QRectF& old) override;

private:
    void Arrange();
    void Move();

    MovingSprite mSprite;
    double mCutRadius = -1;
    double mScale = 1;
    int mStep = 0;
    QList<QQuickItem*> mLayers;
};
