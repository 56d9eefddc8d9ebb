#pragma once
#include "ui/NewRecyclerView.h"

// A list that asks for the next page when its end comes near.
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
    void OnError();                         // the page didn't come: the next scroll near the end asks again
    void Reset();
    void ClearItems() override;

protected:
    void OnScrolled() override;

private:
    OnLoadMoreListener* mListener = nullptr;
    int mCurrentPage = 0;                   // asked for last
    int mPreviousTotalItemCount = 0;        // when the last page had come
    int mLastLoadedItemCount = 0;           // by the last page
    int mStartingPageIndex = 0;
    int mVisibleThreshold = DEFAULT_VISIBLE_THRESHOLD;
    int mPageLimit = DEFAULT_PAGE_LIMIT;
    bool mIsLoading = true;
};
