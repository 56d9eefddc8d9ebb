#pragma once
#include <QQuickItem>

// The canvas on which everything is drawn. It counts in units of its own: 1080 × 1920 in a window of that shape, and somewhat more or
// fewer in others.
class CanvasController : public QQuickItem
{
    Q_OBJECT

public:
    explicit CanvasController(QQuickItem* screen);

    static double MatchOf(double aspect);      // `aspect` is width / height. 0: the scale follows the window's width, 1: its height, 0.5: both
    double UnitsPerPixel() const { return 1 / scale(); }
    QPointF FromScene(QPointF scenePosition) const;        // from the window's coordinates to those of View::WorldPosition
    QPointF ToScene(QPointF worldPosition) const;
    void Recompute();
};
