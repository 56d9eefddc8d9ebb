#pragma once
#include "ui/BaseAdapter.h"
#include "ui/RecyclingScroller.h"
#include <QEasingCurve>
#include <QHash>

// A list whose adapter knows the height of every row beforehand. The list keeps the cells that it doesn't need for later rows. Like
// a RecyclerView it must lie directly in a ScrollArea, and the template sets its spacing and margins.
class NewRecyclerView : public RecyclingScroller
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetAdapter(BaseAdapter* adapter);      // the adapter must live as long as the list
    int GetCount() const { return mAdapter ? mAdapter->GetCount() : 0; }
    void RemoveItem(int index);
    void AddItem();                             // call it after appending an item to the adapter's data: scrolls there
    void NotifyDataSetChanged();                // fills all rows anew, without scrolling
    virtual void ClearItems();

    // For adapters: an unused cell of this template, or a new one.
    View GetCellView(const QString& prefab);

    // Scrolls until a point of the cell lies at a point of the visible area. Both offsets go from 0, the upper edge, to 1, the lower.
    void JumpToDataIndex(int dataIndex, double scrollerOffset = 0, double cellOffset = 0, double seconds = 0, const QEasingCurve& curve = QEasingCurve::Linear);
    int LastVisibleIndex() const;               // −1 without rows

protected:
    int CountItems() const override { return mAdapter ? mAdapter->GetNumberOfCells(this) : 0; }
    double KnownHeight(int index) const override { return mAdapter->GetCellViewSize(this, index); }
    View MakeRow(int index) override { return mAdapter->GetCellView(this, index, index); }
    View ReuseRow(const View& row, int index, int oldIndex) override;
    void DropRow(const View& row, int index) override;

private:
    BaseAdapter* mAdapter = nullptr;
    QHash<QString, QList<View>> mUnused;        // unused cells by template
    QHash<QQuickItem*, QString> mPrefabs;
};
