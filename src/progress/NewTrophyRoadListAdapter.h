#pragma once
#include "protocol/Catalogues.h"
#include "ui/BaseAdapter.h"

class ITrophyRoadItemEvent;

// The rows of the trophy road: steps, each with the template of its reward, and the joints between categories.
class NewTrophyRoadListAdapter : public BaseAdapter
{
public:
    explicit NewTrophyRoadListAdapter(ITrophyRoadItemEvent* listener) : mListener(listener) {}

    static QVariantList MakeRows(const QList<TrophyRoadItemData>& steps);       // the road is climbed upwards: the last step comes first
    static int FindStep(const QVariantList& rows, int id);                      // −1 when there is none

    void SetSteps(const QList<TrophyRoadItemData>& steps) { mItems = MakeRows(steps); }
    int GetIndexOf(int id) const { return FindStep(mItems, id); }

protected:
    QString GetViewPrefabPath() const override { return {}; }
    double GetViewSize(const NewRecyclerView* scroller, int dataIndex) const override;
    View GetCellView(NewRecyclerView* scroller, int dataIndex, int cellIndex) override;
    void BindView(const View& view, int index) override;

private:
    ITrophyRoadItemEvent* mListener;
};
