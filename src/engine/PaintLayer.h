#pragma once
#include <QImage>
#include <QQuickItem>
#include <QSet>
#include <QtQml/qqmlregistration.h>
#include <functional>

// A picture that code changes while it is shown, such as mud that a finger wipes away. It begins empty.
//
//     const QPointF finger = mud->PointAt(Input::PointerPosition());
//     mud->Paint({finger.x() - 60, finger.y() - 60, 120, 120}, [&](QPainter& painter) {
//         painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
//         painter.setBrush(Qt::black);
//         painter.drawEllipse(finger, 60, 60);
//     });
class PaintLayer : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit PaintLayer(QQuickItem* parent = nullptr);

    // Places are relative to the upper left corner, in canvas units. `paint` changes only what lies in `area`. A small area is drawn sooner.
    void Paint(const QRectF& area, const std::function<void(QPainter&)>& paint);
    QPointF PointAt(QPointF worldPosition) const;

protected:
    void geometryChange(const QRectF& geometry, const QRectF& old) override;
    QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;

private:
    int Columns() const;
    QRect Tile(int index) const;

    QImage mImage;
    QSet<int> mPainted;         // indexes of the tiles that aren't empty
    QSet<int> mChanged;         // indexes of the tiles that changed since the last frame
};
