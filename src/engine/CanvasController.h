#pragma once
#include <QQuickItem>

// The canvas on which everything is drawn: designed for 1080 × 1920 units and scaled to the window's shape.
class CanvasController : public QQuickItem
{
    Q_OBJECT

public:
    explicit CanvasController(QQuickItem* screen);

    static double MatchOf(double aspect);      // 0: the scale follows the width, 1: the height, between them a mean of both
    double UnitsPerPixel() const { return 1 / scale(); }
    QPointF FromScene(QPointF scenePosition) const;        // to a place as View::WorldPosition counts
    QPointF ToScene(QPointF worldPosition) const;
    void Recompute();
};
