#include "progress/TrophyRoadLook.h"
#include "core/Constants.h"
#include "core/Extension.h"

namespace {
template <class Colors>
QColor Find(const Colors& colors, int category, const char* other)
{
    const QString color = category >= 1 && category <= int(colors.size()) ? colors[size_t(category - 1)] : "";
    return Extension::ToColor(color.isEmpty() ? other : color);
}
}

QColor TrophyRoadLook::GetLaneColor(int category) { return Find(Constants::CATEGORY_COLORS, category, "#8FA3C4"); }
QColor TrophyRoadLook::GetBoxColor(int category) { return Find(Constants::CATEGORY_SECONDARY_COLORS, category, "#4C5F86"); }
