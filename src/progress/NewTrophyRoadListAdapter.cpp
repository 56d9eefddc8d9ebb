#include "progress/NewTrophyRoadListAdapter.h"
#include "progress/TrophyRoadCategoryChangeItem.h"
#include "progress/TrophyRoadListItem.h"
#include "ui/NewRecyclerView.h"
#include <climits>

namespace {
const char* GetTemplate(const TrophyRoadItemData& step)
{
    switch (step.content_type) {
    case VXContentType::GEM:
    case VXContentType::COIN:
    case VXContentType::TICKET: return "TrophyRoadCurrencyItem";
    default: break;
    }
    switch (step.item_type) {
    case ItemType::AVATAR: return "TrophyRoadAvatarItem";
    case ItemType::PROFILE_UPLOAD: return "TrophyRoadProfileUploadItem";
    case ItemType::REACTION: return "TrophyRoadReactionItem";
    case ItemType::COVER_IMAGE: return "TrophyRoadCoverItem";
    case ItemType::EMOTE_PACK: return "TrophyRoadEmotePackItem";
    case ItemType::BOOSTER: return "TrophyRoadBoosterItem";
    default: return "TrophyRoadLastItem";
    }
}
}

QVariantList NewTrophyRoadListAdapter::MakeRows(const QList<TrophyRoadItemData>& steps)
{
    if (steps.isEmpty())
        return {};
    QVariantList rows;
    QList<TrophyRoadItemData> sorted = steps;
    std::sort(sorted.begin(), sorted.end(), [](const TrophyRoadItemData& one, const TrophyRoadItemData& other) { return one.id < other.id; });
    const TrophyRoadItemData* previous = nullptr;
    const auto addJoint = [&](int category) { rows.append(QVariant::fromValue(TrophyRoadCategoryChangeItemData{previous->category, category, previous->trophy})); };
    for (const TrophyRoadItemData& step : std::as_const(sorted)) {
        if (previous && previous->category != step.category)
            addJoint(step.category);
        rows.append(QVariant::fromValue(step));
        previous = &step;
    }
    addJoint(previous->category);
    TrophyRoadItemData end;
    end.id = INT_MAX;           // nobody gets there
    end.category = previous->category;
    rows.append(QVariant::fromValue(end));
    std::reverse(rows.begin(), rows.end());
    return rows;
}

int NewTrophyRoadListAdapter::FindStep(const QVariantList& rows, int id)
{
    const auto row = std::find_if(rows.begin(), rows.end(), [id](const QVariant& item) {
        return item.canConvert<TrophyRoadItemData>() && item.value<TrophyRoadItemData>().id == id;
    });
    return row == rows.end() ? -1 : int(row - rows.begin());
}

double NewTrophyRoadListAdapter::GetViewSize(const NewRecyclerView*, int dataIndex) const
{
    const QVariant& item = mItems[dataIndex];
    return item.canConvert<TrophyRoadItemData>() ? BaseTrophyRoadItem::GetHeightOf(item.value<TrophyRoadItemData>()) : TrophyRoadCategoryChangeItem::HEIGHT;
}

View NewTrophyRoadListAdapter::GetCellView(NewRecyclerView* scroller, int dataIndex, int)
{
    const QVariant& item = mItems[dataIndex];
    const char* name = item.canConvert<TrophyRoadItemData>() ? GetTemplate(item.value<TrophyRoadItemData>()) : "TrophyRoadCategoryChangeItem";
    const View view = scroller->GetCellView(QString("Prefabs/Items/") + name);
    BindView(view, dataIndex);
    return view;
}

void NewTrophyRoadListAdapter::BindView(const View& view, int index)
{
    if (const Widget<TrophyRoadListItem> step{view}; step.Get()) {
        step->SetData(mItems[index].value<TrophyRoadItemData>());
        step->AddListener(mListener);
    } else if (const Widget<TrophyRoadCategoryChangeItem> joint{view}; joint.Get()) {
        joint->SetData(mItems[index].value<TrophyRoadCategoryChangeItemData>());
    }
}
