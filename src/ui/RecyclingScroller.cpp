#include "ui/RecyclingScroller.h"
#include "engine/QmlClass.h"
#include "engine/Relay.h"
#include <QScopedValueRollback>

//      mTop ---- +---------------------+        The list's upper edge. It goes up, below 0 too, when
//                | mMarginTop          |        older rows come above, and all other places stay.
//    PlaceOf(0)  +---------------------+
//                | row 0 ... row 6     |        No views. Heights are known from an earlier visit, or guessed.
//                +=====================+ ----   mRows.first().place
//                | row 7               |   ^
//                | mSpacing            |   |    AHEAD: kept ready
//     Place() -> | row 8 . . . . . . . |   v
//                | mSpacing            |   ^
//                | row 9               |   |    ViewHeight(): what the player sees
//                | mSpacing            |   |
//                | row 10. . . . . . . |   v
//                | mSpacing            |   |    AHEAD
//                +=====================+ ----   RowEnd(mRows.last())
//                | row 11 ...          |        No views.
//                +---------------------+
//                | mMarginBottom       |
//      mEnd ---- +---------------------+        The area scrolls from mTop to EndPlace().

namespace {
constexpr double AHEAD = 200;       // how far beyond the visible part rows are kept ready
constexpr int PASSES = 5;           // most corrections of a place: new rows may be higher or lower than guessed
}

void RecyclingScroller::componentComplete()
{
    ViewOwner::componentComplete();
    mArea = ScrollView(View(this).Parent().Parent());
    if (!mArea || !mArea.Item()->property("scrollable").isValid())
        qFatal("%s '%s' must stand directly in a ScrollArea", metaObject()->className(), qPrintable(objectName()));
    Relay::Connect(mArea.Item(), "contentYChanged()", this, [this] {
        if (IsDestroyed())
            return;         // the adapter may be destroyed already
        Fill();
        OnScrolled();
    });
    connect(mArea.Item(), &QQuickItem::heightChanged, this, &RecyclingScroller::Fill);
    connect(mArea.Item(), &QQuickItem::widthChanged, this, &RecyclingScroller::UpdateWidth);
    connect(this, &RecyclingScroller::sideMarginsChanged, this, &RecyclingScroller::UpdateWidth);
    UpdateWidth();
}

void RecyclingScroller::UpdateWidth()
{
    setX(mMarginLeft);
    setWidth(qMax(0.0, mArea.GetWidth() - mMarginLeft - mMarginRight));
    ForEachRow([this](const Row& row) {
        row.view.SetWidth(width());
        row.view.Item()->setX(0);       // SetWidth keeps the row's pivot in place, and so moves its left edge
    });
}

// ---- Heights and places

double RecyclingScroller::HeightOf(int index) const
{
    const double height = mHeights.value(index);
    return height > 0 ? height : mGuessedHeight;
}

double RecyclingScroller::HeightOfRange(int from, int to) const
{
    double height = 0;
    for (int i = from; i < to; ++i)
        height += HeightOf(i) + mSpacing;
    return height;
}

double RecyclingScroller::PlaceOf(int index) const
{
    return mTop + mMarginTop + HeightOfRange(0, index);
}

double RecyclingScroller::EndPlace() const
{
    return qMax(mTop, mEnd - ViewHeight());
}

double RecyclingScroller::Clamp(double place) const
{
    return qBound(mTop, place, EndPlace());
}

void RecyclingScroller::JumpTo(const std::function<double()>& place)
{
    Tween::Cancel(mGlide);
    for (int i = 0; i < PASSES && Clamp(place()) != Place(); ++i)
        mArea.Item()->setProperty("contentY", Clamp(place()));
}

void RecyclingScroller::GlideTo(std::function<double()> place, double seconds, const QEasingCurve& curve)
{
    Tween::Cancel(mGlide);
    const double start = Place();
    mGlide = Tween::Value(this, 0, 1, seconds).Ease(curve).OnUpdate([this, start, place](double done) {
        if (mArea.IsDragged())
            Tween::Cancel(mGlide);
        else
            mArea.Item()->setProperty("contentY", start + (Clamp(place()) - start) * done);
    }).OnComplete([this, place] { JumpTo(place); });
}

// ---- Rows

void RecyclingScroller::ShowRows()
{
    mIsShown = true;
    Fill();
}

void RecyclingScroller::Fill()
{
    if (!mIsShown || mIsFilling)
        return;
    const QScopedValueRollback filling(mIsFilling, true);
    double place;
    int pass = 0;
    do {
        place = Place();
        FillAround(place);
    } while (Place() != place && ++pass < PASSES);      // UpdateEdges may have scrolled the area
}

void RecyclingScroller::FillAround(double place)
{
    const int count = CountItems();
    bool hasChanged = mHeights.size() != count || !mSpare.isEmpty();
    mHeights.resize(count);
    while (!mRows.isEmpty() && mRows.last().index >= count)
        mSpare.append(mRows.takeLast());
    const double top = place - AHEAD, bottom = place + ViewHeight() + AHEAD;
    if (count > 0 && (mRows.isEmpty() || RowEnd(mRows.last()) <= top || mRows.first().place >= bottom)) {
        StartAnew(place);
        hasChanged = true;
    }
    while (!mRows.isEmpty() && mRows.last().index + 1 < count && RowEnd(mRows.last()) < bottom) {
        if (mRows.size() > 1 && RowEnd(mRows.first()) <= top)
            mSpare.append(mRows.takeFirst());
        if (!AddRow(mRows.last().index + 1, RowEnd(mRows.last()), false))
            break;
        hasChanged = true;
    }
    while (!mRows.isEmpty() && mRows.first().index > 0 && mRows.first().place > top) {
        if (mRows.size() > 1 && mRows.last().place >= bottom)
            mSpare.append(mRows.takeLast());
        if (!AddRow(mRows.first().index - 1, mRows.first().place, true))
            break;
        hasChanged = true;
    }
    for (const Row& row : std::exchange(mSpare, {}))
        DropRow(row.view, row.index);
    if (hasChanged)
        UpdateEdges();
}

// Called when no present row is near the visible part: drops them all and begins with the one at `place`.
void RecyclingScroller::StartAnew(double place)
{
    mSpare += std::exchange(mRows, {});
    int index = 0;
    double edge = mTop + mMarginTop;
    for (; index + 1 < mHeights.size() && edge + HeightOf(index) + mSpacing <= place; ++index)
        edge += HeightOf(index) + mSpacing;
    AddRow(index, edge, false);
}

bool RecyclingScroller::AddRow(int index, double edge, bool isUpwards)
{
    View view;
    if (mSpare.isEmpty()) {
        view = MakeRow(index);
    } else {
        const Row old = mSpare.takeLast();
        view = ReuseRow(old.view, index, old.index);
        if (!view)
            DropRow(old.view, old.index);
    }
    if (!view)
        return false;
    if (!(view.Parent() == View(this)))
        view.SetParent(View(this), false);
    view.SetPivotSamePosition({0.5, 1});        // keeps the upper edge in place when the row changes its height
    view.SetWidth(width());
    double height = KnownHeight(index);
    if (height <= 0) {
        view.RebuildLayout();
        height = qMax(1.0, view.GetHeight());       // rows without any height would never fill the area
        if (mHeights[index] <= 0)
            mGuessedHeight += (height - mGuessedHeight) / ++mMeasured;
        connect(view.Item(), &QQuickItem::heightChanged, this, &RecyclingScroller::MeasureRows, Qt::UniqueConnection);
    }
    mHeights[index] = height;
    Row row{view, index, 0, height};
    PlaceRow(row, isUpwards ? edge - height - mSpacing : edge);
    if (isUpwards) {
        view.SetAsFirstSibling();
        mRows.prepend(row);
    } else {
        view.SetAsLastSibling();
        mRows.append(row);
    }
    return true;
}

void RecyclingScroller::PlaceRow(Row& row, double place)
{
    row.place = place;
    if (row.view)
        row.view.Item()->setPosition({0, place});
}

void RecyclingScroller::ForEachRow(const std::function<void(const Row&)>& action)
{
    {
        const QScopedValueRollback filling(mIsFilling, true);
        for (const Row& row : std::as_const(mRows)) {
            action(row);
            View(row.view).RebuildLayout();
        }
    }
    MeasureRows();
}

void RecyclingScroller::MeasureRows()
{
    if (mIsFilling || mRows.isEmpty())
        return;
    // The first visible row stays in its place; those above and below it move.
    qsizetype first = 0;
    while (first + 1 < mRows.size() && RowEnd(mRows[first]) <= Place())
        ++first;
    bool hasChanged = false;
    for (Row& row : mRows) {
        if (KnownHeight(row.index) > 0 || row.height == row.view.GetHeight())
            continue;
        mHeights[row.index] = row.height = row.view.GetHeight();
        hasChanged = true;
    }
    if (!hasChanged)
        return;
    for (qsizetype i = first + 1; i < mRows.size(); ++i)
        PlaceRow(mRows[i], RowEnd(mRows[i - 1]));
    for (qsizetype i = first - 1; i >= 0; --i)
        PlaceRow(mRows[i], mRows[i + 1].place - mRows[i].height - mSpacing);
    UpdateEdges();
    Fill();
}

void RecyclingScroller::InsertAtHead(int count)
{
    mHeights.insert(0, count, 0.0);
    for (Row& row : mRows)
        row.index += count;
    UpdateEdges();
    Fill();
}

void RecyclingScroller::ReloadRows()
{
    mHeights.resize(CountItems());
    for (int i = 0; i < mHeights.size(); ++i)
        mHeights[i] = KnownHeight(i);
    mSpare += std::exchange(mRows, {});
    ShowRows();
}

void RecyclingScroller::DropRows()
{
    Tween::Cancel(mGlide);
    mIsShown = false;
    for (const Row& row : std::exchange(mRows, {}))
        DropRow(row.view, row.index);
    mHeights.clear();
    mMeasured = 0;
    mTop = 0;
    if (mArea.IsNull())
        return;
    mArea.Stop();
    UpdateEdges();
    mArea.Item()->setProperty("contentY", 0);
}

void RecyclingScroller::UpdateEdges()
{
    if (mRows.isEmpty()) {
        mEnd = mTop;
    } else {
        mTop = mRows.first().place - HeightOfRange(0, mRows.first().index) - mMarginTop;
        mEnd = RowEnd(mRows.last()) + HeightOfRange(mRows.last().index + 1, int(mHeights.size())) + mMarginBottom;
    }
    mArea.Item()->setProperty("topMargin", -mTop);
    mArea.Item()->setProperty("contentHeight", mEnd);
}

QML_CLASS(RecyclingScroller)
#include "moc_RecyclingScroller.cpp"
