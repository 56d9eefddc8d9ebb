#pragma once
#include "engine/View.h"
#include "ui/DragCatcher.h"

// Scrolls its `content`, which follows the finger, glides on, can be pulled a little past its top and springs back.
class CustomScrollView : public DragCatcher
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* content READ Content WRITE SetContent)

public:
    explicit CustomScrollView(QQuickItem* parent = nullptr);
    QQuickItem* Content() const { return content.Item(); }
    void SetContent(QQuickItem* item) { content = View(item); }

protected:
    void OnBeginDrag(QPointF scenePosition) override;
    void OnDrag(QPointF scenePosition) override;
    void OnEndDrag(QPointF scenePosition) override;
    void itemChange(ItemChange change, const ItemChangeData& value) override;

private:
    double PointerY(QPointF scenePosition) const { return -mapFromScene(scenePosition).y(); }      // grows upwards, as LocalPosition does
    double TopOffset() const { return -content.Item()->y(); }      // below 0 when the content is pulled past its top
    void Glide(double frames);
    void Spring(double frames);

    View content;
    double mLastMousePosition = 0;
    double mLastContentPositionY = 0;
    double mLastPositionDiff = 0;       // way of the finger in the last step; positive: downwards
    double targetY = 0;
    bool mIsDragEnded = false;          // the content glides on
    bool mIsMoving = false;             // targetY is set
    bool mIsOverloadTop = false;        // the content springs back to its top
    bool mIsDragging = false;
};
