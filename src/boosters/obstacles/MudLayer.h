#pragma once
#include "engine/PaintLayer.h"

class QPainterPath;

// The mud over one answer: it oozes downwards, and a finger wipes it away. The holes have an edge, as it is thick.
class MudLayer : public PaintLayer
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isMirrored MEMBER mIsMirrored)      // so that neighbours don't look alike

public:
    explicit MudLayer(QQuickItem* parent = nullptr) : PaintLayer(parent) {}

    void Fill();                                        // draws the mud; until then the layer is empty
    void Stretch(double factor);                        // the upper edge stays, the mud runs down
    void Wipe(QPointF from, QPointF to, double width);  // places in the coordinates of View::WorldPosition
    void SetDouble() { mIsDouble = true; }              // call Fill() after it: from then on what is wiped away stays half brown
    bool contains(const QPointF& point) const override; // true only where the mud is wiped away: an answer takes taps where it finds this layer

private:
    void Draw(const QRectF& area);
    QPainterPath Shape() const;
    void DrawMud(QPainter& painter, bool isFace) const;

    QImage mWiped;              // opaque where a finger was
    double mGrowth = 0;
    bool mIsDouble = false, mIsMirrored = false;
};
