#include "ui/DragCatcher.h"
#include "engine/QmlClass.h"
#include <QGuiApplication>
#include <QStyleHints>

DragCatcher::DragCatcher(QQuickItem* parent) : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setFiltersChildMouseEvents(true);
}

bool DragCatcher::childMouseEventFilter(QQuickItem*, QEvent* event)
{
    const bool isMove = event->type() == QEvent::MouseMove || event->type() == QEvent::TouchUpdate;
    return isMove ? Follow(static_cast<QPointerEvent*>(event)) : mIsDragging;
}

bool DragCatcher::Follow(const QPointerEvent* event)
{
    const QEventPoint& finger = event->points().first();
    mLastPosition = finger.scenePosition();
    mDevice = event->pointingDevice();
    if (!mIsDragging) {
        const QPointF start = finger.scenePressPosition(), way = mapFromScene(mLastPosition) - mapFromScene(start);
        if (qMax(qAbs(way.x()), qAbs(way.y())) <= QGuiApplication::styleHints()->startDragDistance())
            return false;
        mIsDragging = true;
        grabMouse();
        setKeepMouseGrab(true);
        OnBeginDrag(start);
    }
    OnDrag(mLastPosition);
    return true;
}

void DragCatcher::End()
{
    setKeepMouseGrab(false);
    if (std::exchange(mIsDragging, false))
        OnEndDrag(mLastPosition);
}

QML_CLASS(DragCatcher)
#include "moc_DragCatcher.cpp"
