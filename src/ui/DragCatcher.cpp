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
    if (event->type() == QEvent::MouseMove || event->type() == QEvent::TouchUpdate)
        Follow(static_cast<QPointerEvent*>(event));
    return mIsDragging;
}

void DragCatcher::Follow(const QPointerEvent* event)
{
    const QEventPoint& finger = event->points().first();
    mLastPosition = finger.scenePosition();
    mDevice = event->pointingDevice();
    if (!mIsDragging) {
        const QPointF start = finger.scenePressPosition();
        if ((mLastPosition - start).manhattanLength() <= QGuiApplication::styleHints()->startDragDistance())
            return;
        mIsDragging = true;
        grabMouse();
        setKeepMouseGrab(true);
        OnBeginDrag(start);
    }
    OnDrag(mLastPosition);
}

void DragCatcher::End()
{
    setKeepMouseGrab(false);
    if (std::exchange(mIsDragging, false))
        OnEndDrag(mLastPosition);
}

QML_CLASS(DragCatcher)
#include "moc_DragCatcher.cpp"
