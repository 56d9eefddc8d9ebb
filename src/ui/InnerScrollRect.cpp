#include "ui/InnerScrollRect.h"
#include "engine/QmlClass.h"
#include <QGuiApplication>
#include <QPointerEvent>
#include <QQuickWindow>
#include <QStyleHints>

InnerScrollRect* InnerScrollRect::Of(const View& scrollArea)
{
    return scrollArea ? scrollArea.Item()->property("inner").value<InnerScrollRect*>() : nullptr;
}

void InnerScrollRect::SetArea(QQuickItem* area)
{
    mArea = area;
    // Filters the window's events, to decide before any area gets them: an area that has begun to scroll keeps the drag.
    const auto watch = [this](QQuickWindow* window) {
        if (window)
            window->installEventFilter(this);
    };
    connect(area, &QQuickItem::windowChanged, this, watch);
    watch(area->window());
}

bool InnerScrollRect::eventFilter(QObject*, QEvent* event)
{
    if (!event->isPointerEvent() || event->type() == QEvent::Wheel)
        return false;
    const auto* pointer = static_cast<QPointerEvent*>(event);
    if (pointer->isBeginEvent()) {
        mTouch = UNDECIDED;
        SetRouteToParent(false);
        return false;
    }
    for (const QEventPoint& finger : pointer->points()) {
        if (mTouch == UNDECIDED)
            Decide(finger);
    }
    const bool isTakenAway = event->type() == QEvent::TouchCancel;
    if (!isTakenAway && !pointer->isEndEvent())
        return false;
    // The area would take the end of a cancelled touch for one more step of the drag, and glide off after a tap whose finger has rolled.
    // So it follows no finger until this event has been handled.
    if (isTakenAway || mTouch == UNDECIDED)
        SetRouteToParent(true);
    mTouch = NONE;
    QMetaObject::invokeMethod(this, [this] {
        if (mTouch == NONE)
            SetRouteToParent(false);
    }, Qt::QueuedConnection);
    return false;
}

void InnerScrollRect::Decide(const QEventPoint& finger)
{
    const QPointF start = mArea->mapFromScene(finger.scenePressPosition()), way = mArea->mapFromScene(finger.scenePosition()) - start;
    const double x = qAbs(way.x()), y = qAbs(way.y());
    if (qMax(x, y) <= QGuiApplication::styleHints()->startDragDistance())
        return;
    mTouch = DECIDED;
    const int axes = mArea->property("flickableDirection").toInt();
    const bool isAcross = (axes == Qt::Vertical && x > y) || (axes == Qt::Horizontal && y > x);
    if (!isAcross || !mArea->isVisible() || !mArea->contains(start))
        return;
    SetRouteToParent(true);
    if (!mMainScrollView)
        return;
    for (View around = View(mArea).Parent(); around; around = around.Parent()) {
        if (InnerScrollRect* other = Of(around); other && !(around == mMainScrollView))
            other->SetRouteToParent(true);
    }
}

void InnerScrollRect::SetRouteToParent(bool isRouted)
{
    if (std::exchange(mRouteToParent, isRouted) != isRouted)
        emit routedToParentChanged();
}

QML_CLASS(InnerScrollRect)
#include "moc_InnerScrollRect.cpp"
