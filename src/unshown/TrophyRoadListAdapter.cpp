#include "unshown/TrophyRoadListAdapter.h"
#include "progress/TrophyRoadCategoryChangeItem.h"
#include "unshown/TrophyRoadItem.h"

void TrophyRoadListAdapter::SetSteps(const QList<TrophyRoadItemData>& steps)
{
    SetData(NewTrophyRoadListAdapter::MakeRows(steps));
}

void TrophyRoadListAdapter::FocusItem(int id, bool isHighlighted)
{
    const int index = NewTrophyRoadListAdapter::FindStep(GetItems(), id);
    if (index < 0)
        return;
    List()->FocusItem(index);
    for (const View& row : List()->GetDisplayItems()) {
        const Widget<TrophyRoadItem> step(row);
        if (isHighlighted && step.Get() && step->GetItemData().id == id)
            step->HighlightAnim();
    }
}

PoolObjectType TrophyRoadListAdapter::KindOf(const QVariant& row) const
{
    return row.canConvert<TrophyRoadItemData>() ? PoolObjectType::TROPHY_ROAD_ITEM : PoolObjectType::TROPHY_ROAD_CATEGORY_CHANGE_ITEM;
}

void TrophyRoadListAdapter::Fill(const View& view, const QVariant& row)
{
    if (const Widget<TrophyRoadItem> step(view); step.Get()) {
        step->SetData(row.value<TrophyRoadItemData>());
        step->AddListener(mListener);
    } else {
        Widget<TrophyRoadCategoryChangeItem>(view)->SetData(row.value<TrophyRoadCategoryChangeItemData>());
    }
}
