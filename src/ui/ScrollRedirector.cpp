#include "ui/ScrollRedirector.h"
#include "engine/QmlClass.h"
#include <QCoreApplication>

void ScrollRedirector::OnBeginDrag(QPointF scenePosition)
{
    if (!mTarget)
        return;
    const QPointF position = mTarget->mapFromScene(scenePosition);
    QMouseEvent press(QEvent::MouseButtonPress, position, scenePosition, mTarget->mapToGlobal(position), Qt::LeftButton, Qt::LeftButton, {}, Device());
    QCoreApplication::sendEvent(mTarget, &press);
    mTarget->grabMouse();       // it follows the finger itself, and glides on
}

QML_CLASS(ScrollRedirector)
#include "moc_ScrollRedirector.cpp"
