#pragma once
#include "engine/View.h"

// What a RecyclerView asks its adapter for. The adapter holds the data and takes its rows from the pool.
class IRecyclerViewEvent
{
public:
    virtual ~IRecyclerViewEvent() = default;
    virtual View OnCreateView(const View& parent, int index) = 0;
    virtual void OnBindItem(const View& row, int index) = 0;
    // `row` showed item `hideIndex` and is free now. Returns the row that shows item `index` from now on: the same one, or, if the
    // item needs another kind of row, one from another pool. Null without such an item.
    virtual View OnBindItem(const View& row, int index, int hideIndex) = 0;
    virtual void OnDestroyed(const View& row, int index) = 0;      // puts the row back into its pool
    virtual int ItemCount() = 0;
};
