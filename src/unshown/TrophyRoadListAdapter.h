#pragma once
#include "progress/NewTrophyRoadListAdapter.h"
#include "ui/ListAdapter.h"

// Shows the trophy road in a RecyclerView, whose rows come from the pool.
class TrophyRoadListAdapter : public ListAdapter<QVariant>
{
public:
    TrophyRoadListAdapter(ViewOwner* owner, const char* list, ITrophyRoadItemEvent* listener) : ListAdapter(owner, list), mListener(listener) {}

    void SetSteps(const QList<TrophyRoadItemData>& steps);
    void FocusItem(int id, bool isHighlighted);                 // scrolls to the step with this id

private:
    PoolObjectType KindOf(const QVariant& row) const override;
    void Fill(const View& view, const QVariant& row) override;

    ITrophyRoadItemEvent* mListener;
};
