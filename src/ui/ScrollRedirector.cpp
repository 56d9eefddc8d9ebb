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
    mTarget->grabMouse();       // from here on the area follows the finger itself
}

QML_CLASS(ScrollRedirector)
#include "moc_ScrollRedirector.cpp"
