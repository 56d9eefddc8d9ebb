#pragma once
#include "engine/MovingSprite.h"
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

// Shows a moving sprite, as large as fits into it, and keeps it going while it can be seen. From a cut radius of 0 on, the
// sprite's middle fills the place: its ground is cut to such corners, and what would stick out is left away.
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
