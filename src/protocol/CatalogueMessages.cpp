/*
 * Maps the JSON keys of the catalogue answers to the members of the responses. Lists and versions
 * are read straight into `data`, under other keys than the stored copies use: "v" here, "Version"
 * there.
 */
#include "protocol/CatalogueMessages.h"
#include <nlohmann/json.hpp>

FIELDS(GetVersionsResponse, error, boxes, category, leagues, params, products, quick_msgs, friends, avatars, boosters, reactions,
    emote_packs, cover_images, trophy_road, localization_us, localization_curses_us, localization_tr, localization_curses_tr)
FIELDS(GetParamsResponse, error, params, v)
FIELDS(GetCategoriesResponse, error, Key("categories", data.categories), Key("v", data.version))
FIELDS(GetProductsResponse, error, Key("products", data.products), Key("v", data.version))
FIELDS(GetQuickTextMessageResponse, error, Key("quick_msgs", data.quick_msgs), Key("v", data.version))
FIELDS(GetBoostersResponse, error, Key("boosters", data.boosters), Key("v", data.version))
FIELDS(GetEmotePacksResponse, error, Key("emote_packs", data.emote_packs), Key("v", data.version))
FIELDS(GetReactionsResponse, error, Key("reactions", data.reactions), Key("v", data.version))
FIELDS(GetCoverImagesResponse, error, Key("cover_images", data.cover_images), Key("v", data.version))
FIELDS(GetLeaguesConfigResponse, error, Key("leagues", data.leagues), Key("v", data.version))
FIELDS(GetAvatarsResponse, error, Key("avatars", data.avatars), Key("v", data.version))
FIELDS(GetTrophyRoadResponse, error, Key("trophy_road", data.trophy_road), Key("v", data.version))

void GetCategoriesResponse::Check()
{
    // Stable, so categories with equal order stay as the server sent them.
    std::stable_sort(data.categories.begin(), data.categories.end(), [](const Category& a, const Category& b) { return a.order < b.order; });
}

bool HasList(const QString& answer, const QString& name)
{
    // Looks at the text again, not at the record. An empty list passes. A missing key or a null
    // does not, nor does an answer that isn't an object, since find() then returns end().
    const nlohmann::json value = Json::Parse(answer.toStdString());
    const auto list = value.find(name.toStdString());
    return list != value.end() && list->is_array();
}
