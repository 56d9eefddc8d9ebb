#pragma once
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

// An item that takes the drags that begin on it or on its children. The children still get the taps.
class DragCatcher : public QQuickItem
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    explicit DragCatcher(QQuickItem* parent = nullptr);

protected:
    const QPointingDevice* Device() const { return mDevice; }
    virtual void OnBeginDrag(QPointF scenePosition) = 0;
    virtual void OnDrag(QPointF scenePosition) = 0;
    virtual void OnEndDrag(QPointF scenePosition) = 0;

    bool childMouseEventFilter(QQuickItem* child, QEvent* event) override;
    void mousePressEvent(QMouseEvent*) override {}      // accepts the press, so that the moves come here, too
    void mouseMoveEvent(QMouseEvent* event) override { Follow(event); }
    void mouseReleaseEvent(QMouseEvent*) override { End(); }
    void mouseUngrabEvent() override { End(); }

private:
    bool Follow(const QPointerEvent* event);        // returns whether the event belongs to a drag
    void End();

    const QPointingDevice* mDevice = nullptr;
    QPointF mLastPosition;
    bool mIsDragging = false;
};
