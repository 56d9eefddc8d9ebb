#pragma once
#include "ui/DragCatcher.h"
#include <QPointer>

// For a card, picture or button that lies over a ScrollArea without being part of it: drags that begin there scroll the area.
class ScrollRedirector : public DragCatcher
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* target READ Target WRITE SetTarget)

public:
    QQuickItem* Target() const { return mTarget; }
    void SetTarget(QQuickItem* target) { mTarget = target; }

protected:
    void OnBeginDrag(QPointF scenePosition) override;
    void OnDrag(QPointF) override {}
    void OnEndDrag(QPointF) override {}

private:
    QPointer<QQuickItem> mTarget;
};
