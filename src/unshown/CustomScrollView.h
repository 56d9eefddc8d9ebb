#pragma once
#include "engine/View.h"
#include "ui/DragCatcher.h"

// A small scroller for one content: it follows the finger, glides on, can be pulled a little past its top and springs back.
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
    double PointerY(QPointF scenePosition) const { return -mapFromScene(scenePosition).y(); }      // upwards, as the content's place
    double TopOffset() const { return -content.Item()->y(); }      // below 0 when pulled past the top
    void Glide(double frames);
    void Spring(double frames);

    View content;
    double mLastMousePosition = 0;
    double mLastContentPositionY = 0;
    double mLastPositionDiff = 0;       // of the last step; positive when the finger moves down
    double targetY = 0;
    bool mIsDragEnded = false;          // glides
    bool mIsMoving = false;             // and knows where to
    bool mIsOverloadTop = false;        // springs back
    bool mIsDragging = false;
};
