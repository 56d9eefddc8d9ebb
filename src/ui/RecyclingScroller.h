#pragma once
#include "engine/Tween.h"
#include "engine/Views.h"
#include <QtQml/qqmlregistration.h>

class QEasingCurve;

// A long list in a ScrollArea, of which only the rows around the visible part exist. Scrolling gives the view of a row that
// has left to one that comes, so ten thousand rows need as many views as fit the screen and a few more.
//
// A row stays where it stands in the content while others come above it: it is the list's edges that move, so neither a
// finger nor a glide is disturbed. Heights of rows that nobody has seen are guessed from the others. The .cpp has a drawing.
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

    // What the kinds of list do in their own ways
    virtual int CountItems() const = 0;
    virtual double KnownHeight(int /*index*/) const { return 0; }      // 0: the filled row tells it
    virtual View MakeRow(int index) = 0;                                // filled with this item, as the next one
    virtual View ReuseRow(const View& row, int index, int oldIndex) = 0;
    virtual void DropRow(const View& row, int index) = 0;
    virtual void OnScrolled() {}

    void componentComplete() override;
    void BeforeDestruction() override { DropRows(); }

    void ShowRows();                            // from now on, until they are dropped
    void DropRows();                            // an empty list at its start
    void ReloadRows();                          // all heights and rows anew, at the same place
    void InsertAtHead(int count);
    void ForEachRow(const std::function<void(const Row&)>& action);     // which may change their heights
    void UpdateWidth();                         // after other margins
    void Fill();                                // rows for all that is to be seen, and none for items that are gone

    // Places are content coordinates: they grow downwards and stay valid while rows come and go.
    double Place() const { return mArea.Item()->property("contentY").toDouble(); }
    double PlaceOf(int index) const;
    double StartPlace() const { return mTop; }
    double EndPlace() const;                    // at which the list shows its end
    double HeightOf(int index) const;
    double ViewHeight() const { return mArea.GetHeight(); }
    void JumpTo(const std::function<double()>& place);
    void GlideTo(std::function<double()> place, double seconds, const QEasingCurve& curve);

    ScrollView mArea;
    QList<Row> mRows;                           // neighbours, from the top downwards
    double mSpacing = 0, mMarginTop = 0, mMarginBottom = 0, mMarginLeft = 0, mMarginRight = 0;
    double mGuessedHeight = 0;                  // of rows that nobody has seen: the average of the others

private:
    double RowEnd(const Row& row) const { return row.place + row.height + mSpacing; }
    double HeightOfRange(int from, int to) const;       // with the spacing below each
    double Clamp(double place) const;
    void FillAround(double place);
    void StartAnew(double place);
    bool AddRow(int index, double edge, bool isUpwards);
    void PlaceRow(Row& row, double place);
    void MeasureRows();
    void UpdateEdges();

    QList<double> mHeights;                     // 0 where it isn't known
    QList<Row> mSpare;                          // rows that have left, while others are looked for
    double mTop = 0, mEnd = 0;                  // the places of the list's edges
    int mMeasured = 0;
    TweenId mGlide = 0;
    bool mIsShown = false;
    bool mIsFilling = false;
};
