#pragma once
#include "engine/PaintLayer.h"

class QPainterPath;

// The mud over one answer: it oozes downwards, and a finger wipes it away. The holes have an edge, as it is thick.
class MudLayer : public PaintLayer
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isMirrored MEMBER mIsMirrored)      // so that one doesn't look like the other

public:
    explicit MudLayer(QQuickItem* parent = nullptr) : PaintLayer(parent) {}

    void Fill();                                        // at first it is empty
    void Stretch(double factor);                        // from its upper edge
    void Wipe(QPointF from, QPointF to, double width);  // places as View::WorldPosition counts
    void SetDouble() { mIsDouble = true; }              // filled anew: what is wiped away stays half brown
    bool contains(const QPointF& point) const override; // it is found only where it is wiped away: there the answer can be reached

private:
    void Draw(const QRectF& area);
    QPainterPath Shape() const;
    void DrawMud(QPainter& painter, bool isFace) const;

    QImage mWiped;              // opaque where a finger was
    double mGrowth = 0;
    bool mIsDouble = false, mIsMirrored = false;
};
