#pragma once
#include "engine/View.h"

// What a RecyclerView asks its adapter for. The adapter holds the data and takes its rows from the pool.
class IRecyclerViewEvent
{
public:
    virtual ~IRecyclerViewEvent() = default;
    virtual View OnCreateView(const View& parent, int index) = 0;
    virtual void OnBindItem(const View& row, int index) = 0;
    // The row showed item `hideIndex`. Gives the one that shows `index` now: the same, or one of another kind after this one
    // went back to its pool; none when there is no such item.
    virtual View OnBindItem(const View& row, int index, int hideIndex) = 0;
    virtual void OnDestroyed(const View& row, int index) = 0;      // back to the pool
    virtual int ItemCount() = 0;
};
