#pragma once
#include "progress/NewTrophyRoadListAdapter.h"
#include "ui/ListAdapter.h"

// The rows of the trophy road on a list that takes them from the pool.
class TrophyRoadListAdapter : public ListAdapter<QVariant>
{
public:
    TrophyRoadListAdapter(ViewOwner* owner, const char* list, ITrophyRoadItemEvent* listener) : ListAdapter(owner, list), mListener(listener) {}

    void SetSteps(const QList<TrophyRoadItemData>& steps);
    void FocusItem(int id, bool isHighlighted);                 // a step

private:
    PoolObjectType KindOf(const QVariant& row) const override;
    void Fill(const View& view, const QVariant& row) override;

    ITrophyRoadItemEvent* mListener;
};
