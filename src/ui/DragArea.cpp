#include "ui/DragArea.h"
#include "engine/QmlClass.h"

void DragArea::Listen(Listener onBegin, Listener onDrag, Listener onEnd)
{
    mOnBegin = std::move(onBegin);
    mOnDrag = std::move(onDrag);
    mOnEnd = std::move(onEnd);
}

QML_CLASS(DragArea)
#include "moc_DragArea.cpp"
