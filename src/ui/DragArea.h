#pragma once
#include "ui/DragCatcher.h"
#include <functional>

// Reports the drags that begin on it or on its children. Buttons in it can still be tapped.
class DragArea : public DragCatcher
{
    Q_OBJECT
    QML_ELEMENT

public:
    using Listener = std::function<void(QPointF scenePosition)>;

    void Listen(Listener onBegin, Listener onDrag, Listener onEnd);

protected:
    void OnBeginDrag(QPointF scenePosition) override { mOnBegin(scenePosition); }
    void OnDrag(QPointF scenePosition) override { mOnDrag(scenePosition); }
    void OnEndDrag(QPointF scenePosition) override { mOnEnd(scenePosition); }

private:
    Listener mOnBegin, mOnDrag, mOnEnd;
};
