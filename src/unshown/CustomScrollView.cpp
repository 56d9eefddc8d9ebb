#include "unshown/CustomScrollView.h"
#include "engine/Frame.h"
#include "engine/QmlClass.h"

namespace {
constexpr double FRAME_RATE = 60;       // each share below is that of one frame at this rate
constexpr double PULL_SHARE = 0.2, GLIDE_SHARE = 0.03, SPRING_SHARE = 0.3;
constexpr double GLIDE_FACTOR = 30, LONGEST_GLIDE = 2000;

double ShareOf(double share, double frames)
{
    return 1 - std::pow(1 - share, frames);
}
}

CustomScrollView::CustomScrollView(QQuickItem* parent) : DragCatcher(parent)
{
    Frame::EachFrame(this, Frame::UPDATE, [this] {
        if (!content || !isVisible())
            return;
        const double frames = Frame::Delta() * FRAME_RATE;
        if (mIsDragEnded)
            Glide(frames);
        Spring(frames);
    });
}

void CustomScrollView::OnBeginDrag(QPointF scenePosition)
{
    mIsDragEnded = mIsMoving = false;
    mLastMousePosition = PointerY(scenePosition);
    mLastContentPositionY = content.LocalPosition().y();
}

void CustomScrollView::OnDrag(QPointF scenePosition)
{
    if (!content)
        return;
    mIsDragging = true;
    mLastPositionDiff = mLastMousePosition - PointerY(scenePosition);
    content.SetLocalPositionY(mLastContentPositionY - (TopOffset() < 0 ? PULL_SHARE : 1) * mLastPositionDiff);
    mLastMousePosition = PointerY(scenePosition);
    mLastContentPositionY = content.LocalPosition().y();
}

void CustomScrollView::OnEndDrag(QPointF)
{
    mIsDragging = false;
    mIsOverloadTop = content && TopOffset() < 0;
    mIsDragEnded = !mIsOverloadTop;
}

void CustomScrollView::Glide(double frames)
{
    if (!mIsMoving) {
        const double distance = qMin(LONGEST_GLIDE, GLIDE_FACTOR * std::sqrt(qAbs(mLastPositionDiff)));
        targetY = mLastPositionDiff < 0 ? -distance : distance;
        mIsMoving = true;
    }
    const double y = content.LocalPosition().y();
    content.SetLocalPositionY(y + (mLastContentPositionY - targetY - y) * ShareOf(GLIDE_SHARE, frames));
}

void CustomScrollView::Spring(double frames)
{
    if (mIsOverloadTop) {
        const double offset = TopOffset();
        mIsOverloadTop = offset <= -0.01;
        content.Item()->setY(mIsOverloadTop ? -offset * (1 - ShareOf(SPRING_SHARE, frames)) : 0);
    } else if (TopOffset() < -0.5 * mLastPositionDiff && !mIsDragging) {
        mIsDragEnded = false;
        mIsOverloadTop = true;
    }
}

void CustomScrollView::itemChange(ItemChange change, const ItemChangeData& value)
{
    if (change == ItemVisibleHasChanged || change == ItemEnabledHasChanged)
        mIsDragEnded = mIsMoving = mIsOverloadTop = mIsDragging = false;
    DragCatcher::itemChange(change, value);
}

QML_CLASS(CustomScrollView)
#include "moc_CustomScrollView.cpp"
