#include "ui/RecyclerView.h"
#include "engine/QmlClass.h"
#include <QEasingCurve>

void RecyclerView::CreateItems()
{
    DropRows();
    ShowRows();
}

void RecyclerView::AddItem()
{
    const int lastBefore = CountItems() - 2;
    const bool wasEndInView = mRows.isEmpty() || std::any_of(mRows.cbegin(), mRows.cend(), [&](const Row& row) {
        return row.index == lastBefore && row.place < Place() + ViewHeight();
    });
    ShowRows();
    if (wasEndInView && !mArea.IsDragged())
        GlideTo([this] { return EndPlace(); }, 0.5, QEasingCurve::OutQuint);
}

void RecyclerView::Insert(int index, int count)
{
    if (mRows.isEmpty())
        ShowRows();
    else if (index <= mRows.first().index)
        InsertAtHead(count);
}

void RecyclerView::UpdateItems()
{
    if (mRows.isEmpty())
        return ShowRows();          // fills the new rows, too
    Fill();
    ForEachRow([this](const Row& row) { mListener->OnBindItem(row.view, row.index); });
}

void RecyclerView::MoveToBottom()
{
    JumpTo([this] { return EndPlace(); });
}

void RecyclerView::MoveToTop()
{
    JumpTo([this] { return StartPlace(); });
}

void RecyclerView::FocusItem(int index)
{
    if (index <= CountItems())
        JumpTo([this, index] { return PlaceOf(index) - (ViewHeight() - HeightOf(index)) / 2; });
}

void RecyclerView::MoveOneStepUp()
{
    const double place = Place() - mGuessedHeight / 4;
    GlideTo([place] { return place; }, 0.4, QEasingCurve::OutBack);
}

QList<View> RecyclerView::GetDisplayItems() const
{
    QList<View> views;
    for (const Row& row : mRows)
        views.append(row.view);
    return views;
}

View RecyclerView::MakeRow(int index)
{
    const View row = mListener->OnCreateView(View(this), index);
    if (row)
        mListener->OnBindItem(row, index);
    return row;
}

QML_CLASS(RecyclerView)
#include "moc_RecyclerView.cpp"
