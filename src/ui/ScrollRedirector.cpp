#include "ui/ScrollRedirector.h"
#include "engine/QmlClass.h"
#include <QCoreApplication>

void ScrollRedirector::Send(QEvent::Type type, QPointF scenePosition)
{
    if (!mTarget)
        return;
    const Qt::MouseButton button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
    QMouseEvent event(type, mTarget->mapFromScene(scenePosition), scenePosition, scenePosition, button, type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton, {}, Device());
    QCoreApplication::sendEvent(mTarget, &event);
}

QML_CLASS(ScrollRedirector)
#include "moc_ScrollRedirector.cpp"
