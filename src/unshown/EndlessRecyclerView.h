#pragma once
#include "ui/NewRecyclerView.h"

// A list that asks its listener for the next page when the player comes near its end.
class EndlessRecyclerView : public NewRecyclerView
{
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr int DEFAULT_VISIBLE_THRESHOLD = 5;
    static constexpr int DEFAULT_PAGE_LIMIT = 20;

    class OnLoadMoreListener
    {
    public:
        virtual ~OnLoadMoreListener() = default;
        virtual void OnLoadMore(int page, EndlessRecyclerView* endlessRecyclerView) = 0;
    };

    void SetListener(OnLoadMoreListener* listener) { mListener = listener; }
    void SetVisibleThreshold(int value) { mVisibleThreshold = value; }
    void SetStartingPageIndex(int value) { mStartingPageIndex = value; }
    void SetPageLimit(int limit) { mPageLimit = limit; }
    void OnError();                         // call it when a page didn't come: the next scroll near the end asks again
    void Reset();
    void ClearItems() override;

protected:
    void OnScrolled() override;

private:
    OnLoadMoreListener* mListener = nullptr;
    int mCurrentPage = 0;                   // the page that was asked for last
    int mPreviousTotalItemCount = 0;        // count of items after the last page had come
    int mLastLoadedItemCount = 0;           // count of items in the last page
    int mStartingPageIndex = 0;
    int mVisibleThreshold = DEFAULT_VISIBLE_THRESHOLD;
    int mPageLimit = DEFAULT_PAGE_LIMIT;
    bool mIsLoading = true;
};
