#pragma once
#include "engine/View.h"
#include <QVariantList>

class NewRecyclerView;

// Holds the items of a NewRecyclerView and fills its cells. A subclass says which template a cell has, how high it is and how
// an item is written into it. Items may be of several types: mItems[i].canConvert<T>() tells them apart.
class BaseAdapter
{
public:
    virtual ~BaseAdapter() = default;

    void SetData(const QVariantList& items) { mItems = items; }
    virtual void Clear() { mItems.clear(); }
    void RemoveItem(int index) { mItems.removeAt(index); }
    virtual int GetCount() const { return int(mItems.size()); }

    virtual int GetNumberOfCells(const NewRecyclerView* /*scroller*/) const { return GetCount(); }
    virtual double GetCellViewSize(const NewRecyclerView* scroller, int dataIndex) const { return GetViewSize(scroller, dataIndex); }
    // For several kinds of cells override this: take a view of the fitting template from scroller->GetCellView, fill and return it.
    virtual View GetCellView(NewRecyclerView* scroller, int dataIndex, int cellIndex);

protected:
    virtual QString GetViewPrefabPath() const = 0;
    virtual double GetViewSize(const NewRecyclerView* scroller, int dataIndex) const = 0;
    virtual void BindView(const View& view, int index) = 0;        // writes the item into the view

    QVariantList mItems;
};
