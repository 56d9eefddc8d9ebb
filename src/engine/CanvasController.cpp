#include "engine/CanvasController.h"
#include <QGuiApplication>
#include <QStyleHints>
#include <cmath>

CanvasController::CanvasController(QQuickItem* screen) : QQuickItem(screen)
{
    setObjectName("Canvas");
    connect(screen, &QQuickItem::widthChanged, this, &CanvasController::Recompute);
    connect(screen, &QQuickItem::heightChanged, this, &CanvasController::Recompute);
    Recompute();
}

double CanvasController::MatchOf(double aspect)
{
    return aspect <= 0.461 ? 0 : aspect < 0.6 ? 0.5 : 1;
}

QPointF CanvasController::FromScene(QPointF scenePosition) const
{
    const QPointF place = mapFromScene(scenePosition) - transformOriginPoint();
    return {place.x(), -place.y()};
}

QPointF CanvasController::ToScene(QPointF worldPosition) const
{
    return mapToScene(transformOriginPoint() + QPointF(worldPosition.x(), -worldPosition.y()));
}

void CanvasController::Recompute()
{
    const QSizeF screen = parentItem()->size();
    if (screen.isEmpty())
        return;
    const double match = MatchOf(screen.width() / screen.height());
    const double factor = std::pow(screen.width() / 1080, 1 - match) * std::pow(screen.height() / 1920, match);
    setSize(screen / factor);
    setScale(factor);
    setPosition(QPointF(screen.width() - width(), screen.height() - height()) / 2);

    // How far a finger must move before it drags. The platform says it in pixels, but scroll areas measure in units of the canvas.
    static const int DRAG_DISTANCE = QGuiApplication::styleHints()->startDragDistance();
    QGuiApplication::styleHints()->setStartDragDistance(qRound(DRAG_DISTANCE * UnitsPerPixel()));
}

#include "moc_CanvasController.cpp"
