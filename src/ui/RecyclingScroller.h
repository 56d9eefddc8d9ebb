#pragma once
#include "engine/Tween.h"
#include "engine/Views.h"
#include <QtQml/qqmlregistration.h>

class QEasingCurve;

// A long list in a ScrollArea, of which only the rows in and near the visible part exist. When a row leaves this part, its view is
// used again for the next one: ten thousand rows need only a few more views than fit the screen.
//
// Rows that are inserted above don't move those below: the list's upper edge moves up instead, so that a drag or a glide goes on
// undisturbed. A row that was never shown counts with the average height of the others. The .cpp has a drawing.
class RecyclingScroller : public ViewOwner
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(double spacing MEMBER mSpacing)              // below every row
    Q_PROPERTY(double marginTop MEMBER mMarginTop)
    Q_PROPERTY(double marginBottom MEMBER mMarginBottom)
    Q_PROPERTY(double marginLeft MEMBER mMarginLeft NOTIFY sideMarginsChanged)
    Q_PROPERTY(double marginRight MEMBER mMarginRight NOTIFY sideMarginsChanged)

public:
    ScrollView Area() const { return mArea; }

signals:
    void sideMarginsChanged();

protected:
    struct Row
    {
        View view;
        int index;
        double place;       // of its upper edge
        double height;
    };

    // RecyclerView and NewRecyclerView implement these.
    virtual int CountItems() const = 0;
    virtual double KnownHeight(int /*index*/) const { return 0; }      // 0: the row is measured when it is filled
    virtual View MakeRow(int index) = 0;                                // returns a row that shows this item, as ReuseRow does
    virtual View ReuseRow(const View& row, int index, int oldIndex) = 0;
    virtual void DropRow(const View& row, int index) = 0;
    virtual void OnScrolled() {}

    void componentComplete() override;
    void BeforeDestruction() override { DropRows(); }

    void ShowRows();                            // fills the visible part now and after each scroll, until DropRows
    void DropRows();                            // removes all rows and scrolls to the start
    void ReloadRows();                          // asks for all heights and fills all rows anew, without scrolling
    void InsertAtHead(int count);
    void ForEachRow(const std::function<void(const Row&)>& action);     // the action may change a row's height
    void UpdateWidth();                         // called when the area's width or a side margin has changed
    void Fill();                                // adds the rows that the visible part lacks, and removes those of deleted items

    // Places are content coordinates: they grow downwards and stay valid while rows come and go.
    double Place() const { return mArea.Item()->property("contentY").toDouble(); }
    double PlaceOf(int index) const;
    double StartPlace() const { return mTop; }
    double EndPlace() const;                    // Place() when the area is scrolled to its end
    double HeightOf(int index) const;
    double ViewHeight() const { return mArea.GetHeight(); }
    void JumpTo(const std::function<double()>& place);
    void GlideTo(std::function<double()> place, double seconds, const QEasingCurve& curve);

    ScrollView mArea;
    QList<Row> mRows;                           // the present rows, from the top downwards, with no item left out
    double mSpacing = 0, mMarginTop = 0, mMarginBottom = 0, mMarginLeft = 0, mMarginRight = 0;
    double mGuessedHeight = 0;                  // for rows that were never shown: the average height of the others

private:
    double RowEnd(const Row& row) const { return row.place + row.height + mSpacing; }
    double HeightOfRange(int from, int to) const;       // with the spacing below each row
    double Clamp(double place) const;
    void FillAround(double place);
    void StartAnew(double place);
    bool AddRow(int index, double edge, bool isUpwards);
    void PlaceRow(Row& row, double place);
    void MeasureRows();
    void UpdateEdges();

    QList<double> mHeights;                     // by item; 0: not known yet
    QList<Row> mSpare;                          // during Fill: rows that have left the visible part, to be used again
    double mTop = 0, mEnd = 0;                  // places of the list's upper and lower edge
    int mMeasured = 0;
    TweenId mGlide = 0;
    bool mIsShown = false;
    bool mIsFilling = false;
};
