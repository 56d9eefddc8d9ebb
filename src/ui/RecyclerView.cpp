#include "ui/RecyclerView.h"
#include "engine/QmlClass.h"
#include <QEasingCurve>

void RecyclerView::SetLayout(double marginTop, double marginBottom, double marginRight, double marginLeft, double spacing, double minItemHeight, double maxViewportHeight)
{
    mMarginTop = marginTop;
    mMarginBottom = marginBottom;
    mMarginRight = marginRight;
    mMarginLeft = marginLeft;
    mSpacing = spacing;
    mMinItemHeight = minItemHeight;
    mMaxViewportHeight = maxViewportHeight;
    if (mRows.isEmpty())
        mGuessedHeight = minItemHeight;
    UpdateWidth();
}

void RecyclerView::CreateItems(int, double marginTop, double marginBottom, double marginRight, double marginLeft, double spacing, double minItemHeight, double maxViewportHeight)
{
    DropRows();
    SetLayout(marginTop, marginBottom, marginRight, marginLeft, spacing, minItemHeight, maxViewportHeight);
    ShowRows();
}

void RecyclerView::AddItem(int, double marginTop, double marginBottom, double marginRight, double marginLeft, double spacing, double minItemHeight, double maxViewportHeight)
{
    const int lastBefore = CountItems() - 2;
    const bool wasEndInView = mRows.isEmpty() || std::any_of(mRows.cbegin(), mRows.cend(), [&](const Row& row) {
        return row.index == lastBefore && row.place < Place() + ViewHeight();
    });
    SetLayout(marginTop, marginBottom, marginRight, marginLeft, spacing, minItemHeight, maxViewportHeight);
    ShowRows();
    if (wasEndInView && !mArea.IsDragged())
        GlideTo([this] { return EndPlace(); }, 0.5, QEasingCurve::OutQuint);
}

void RecyclerView::Insert(int index, int count)
{
    if (count > 0 && !mRows.isEmpty() && index <= mRows.first().index)
        InsertAtHead(count);
}

void RecyclerView::UpdateItems()
{
    if (CountItems() == 0)
        return;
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
    const double place = Place() - mMinItemHeight / 4;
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
