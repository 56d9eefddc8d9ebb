#include "ui/DragCatcher.h"
#include <QGuiApplication>
#include <QStyleHints>

DragCatcher::DragCatcher(QQuickItem* parent) : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setFiltersChildMouseEvents(true);
}

bool DragCatcher::childMouseEventFilter(QQuickItem*, QEvent* event)
{
    if (event->type() == QEvent::MouseButtonPress || event->type() == QEvent::MouseMove)
        Follow(static_cast<QMouseEvent*>(event));
    return mIsDragging;
}

void DragCatcher::Follow(const QMouseEvent* event)
{
    mLastPosition = event->scenePosition();
    if (event->type() == QEvent::MouseButtonPress)
        mPressPosition = mLastPosition;
    else if (mIsDragging)
        OnDrag(mLastPosition);
    else if ((mLastPosition - mPressPosition).manhattanLength() > QGuiApplication::styleHints()->startDragDistance()) {
        mIsDragging = true;
        grabMouse();
        setKeepMouseGrab(true);
        OnBeginDrag(mPressPosition);
        OnDrag(mLastPosition);
    }
}

void DragCatcher::End()
{
    setKeepMouseGrab(false);
    if (std::exchange(mIsDragging, false))
        OnEndDrag(mLastPosition);
}
