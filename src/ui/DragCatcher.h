#pragma once
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

// Takes the drags that begin on it or on what lies in it. Taps go where they went before.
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
    void mousePressEvent(QMouseEvent*) override {}      // accepts it
    void mouseMoveEvent(QMouseEvent* event) override { Follow(event); }
    void mouseReleaseEvent(QMouseEvent*) override { End(); }
    void mouseUngrabEvent() override { End(); }

private:
    bool Follow(const QPointerEvent* event);        // whether it belongs to a drag
    void End();

    const QPointingDevice* mDevice = nullptr;
    QPointF mLastPosition;
    bool mIsDragging = false;
};
