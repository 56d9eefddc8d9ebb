#pragma once
#include "ui/BaseAdapter.h"
#include "ui/RecyclingScroller.h"
#include <QEasingCurve>
#include <QHash>

// A list whose adapter knows the height of every row beforehand, and which keeps its own unused cells. Spacing and margins
// stand in the template; it stands in a ScrollArea as a RecyclerView does.
class NewRecyclerView : public RecyclingScroller
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetAdapter(BaseAdapter* adapter);      // must live as long as the list
    int GetCount() const { return mAdapter ? mAdapter->GetCount() : 0; }
    void RemoveItem(int index);
    void AddItem();                             // after one was appended to the adapter's data: glides there
    void NotifyDataSetChanged();                // every row anew, at the same place
    virtual void ClearItems();

    // For adapters: an unused cell of this template, or a new one.
    View GetCellView(const QString& prefab);

    // The offsets are shares: which part of the cell comes to which part of the visible area, 0 being the upper edge.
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
    QHash<QString, QList<View>> mUnused;        // by template
    QHash<QQuickItem*, QString> mPrefabs;
};
