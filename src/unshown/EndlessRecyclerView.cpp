#include "unshown/EndlessRecyclerView.h"
#include "engine/QmlClass.h"

void EndlessRecyclerView::OnError()
{
    mIsLoading = false;
    --mCurrentPage;
}

void EndlessRecyclerView::Reset()
{
    mIsLoading = true;
    mCurrentPage = mStartingPageIndex;
    mPreviousTotalItemCount = 0;
    mLastLoadedItemCount = 0;
}

void EndlessRecyclerView::ClearItems()
{
    NewRecyclerView::ClearItems();
    Reset();
}

void EndlessRecyclerView::OnScrolled()
{
    const int count = GetCount();
    if (count < mPreviousTotalItemCount) {
        mCurrentPage = mStartingPageIndex;
        mPreviousTotalItemCount = count;
        mIsLoading |= count == 0;
    }
    if (mIsLoading) {
        if (count <= mPreviousTotalItemCount)
            return;
        mIsLoading = false;
        mLastLoadedItemCount = count - mPreviousTotalItemCount;
        mPreviousTotalItemCount = count;
    }
    const bool isEndNear = count > 0 && LastVisibleIndex() + mVisibleThreshold > count;
    if (!isEndNear || mLastLoadedItemCount < mPageLimit)
        return;
    mIsLoading = true;
    ++mCurrentPage;
    if (mListener)
        mListener->OnLoadMore(mCurrentPage, this);
}

QML_CLASS(EndlessRecyclerView)
#include "moc_EndlessRecyclerView.cpp"
