#include "ui/NewRecyclerView.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"

View BaseAdapter::GetCellView(NewRecyclerView* scroller, int dataIndex, int)
{
    const View view = scroller->GetCellView(GetViewPrefabPath());
    BindView(view, dataIndex);
    return view;
}

void NewRecyclerView::SetAdapter(BaseAdapter* adapter)
{
    DropRows();
    mAdapter = adapter;
    ReloadRows();
}

void NewRecyclerView::RemoveItem(int index)
{
    if (mAdapter)
        mAdapter->RemoveItem(index);
    ReloadRows();
}

void NewRecyclerView::AddItem()
{
    NotifyDataSetChanged();
    JumpToDataIndex(qMax(0, GetCount() - 1), 1, 1, 0.3, QEasingCurve::InOutSine);
}

void NewRecyclerView::NotifyDataSetChanged()
{
    ReloadRows();
    if (mArea.Velocity().y() < 0)
        mArea.Stop();
}

void NewRecyclerView::ClearItems()
{
    if (mAdapter)
        mAdapter->Clear();
    DropRows();
}

void NewRecyclerView::JumpToDataIndex(int dataIndex, double scrollerOffset, double cellOffset, double seconds, const QEasingCurve& curve)
{
    const auto place = [=, this] { return PlaceOf(dataIndex) + cellOffset * HeightOf(dataIndex) - scrollerOffset * ViewHeight(); };
    if (seconds > 0)
        GlideTo(place, seconds, curve);
    else
        JumpTo(place);
}

int NewRecyclerView::LastVisibleIndex() const
{
    int last = -1;
    for (const Row& row : mRows) {
        if (row.place < Place() + ViewHeight())
            last = row.index;
    }
    return last;
}

// ---- Cells

View NewRecyclerView::GetCellView(const QString& prefab)
{
    QList<View>& unused = mUnused[prefab];
    if (!unused.isEmpty()) {
        View view = unused.takeLast();
        view.SetActive(true);
        return view;
    }
    const View view(Stage::Instantiate(prefab, this));
    mPrefabs.insert(view.Item(), prefab);
    return view;
}

View NewRecyclerView::ReuseRow(const View& row, int index, int)
{
    mUnused[mPrefabs.value(row.Item())].append(row);
    const View next = MakeRow(index);
    if (!(next == row))
        View(row).SetActive(false);
    return next;
}

void NewRecyclerView::DropRow(const View& row, int)
{
    mUnused[mPrefabs.value(row.Item())].append(row);
    View(row).SetActive(false);
}

QML_CLASS(NewRecyclerView)
#include "moc_NewRecyclerView.cpp"
