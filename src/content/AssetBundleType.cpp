#include "content/AssetBundleType.h"
#include "core/Extension.h"

constexpr AssetBundleType AssetBundleType::AVATARS("avatars", "avatar");
constexpr AssetBundleType AssetBundleType::COVERS("covers", "cover");
constexpr AssetBundleType AssetBundleType::CATEGORY_ICONS("category_icons", "category_icons");
constexpr AssetBundleType AssetBundleType::EMOTE_PACKS("emotes", "emote_pack");
constexpr AssetBundleType AssetBundleType::REACTIONS("reactions", "sticker");
constexpr AssetBundleType AssetBundleType::OFFERS("offers", "offer");
constexpr AssetBundleType AssetBundleType::PROMOS("promos", "promos");
constexpr AssetBundleType AssetBundleType::NONE("", "");

constexpr std::array<const AssetBundleType*, 7> AssetBundleType::ALL{&AVATARS, &COVERS, &CATEGORY_ICONS, &EMOTE_PACKS, &REACTIONS, &OFFERS, &PROMOS};

const AssetBundleType& AssetBundleType::GetByName(const QString& name)
{
    const auto* found = Extension::Find(ALL, [&](const AssetBundleType* type) { return type->GetName() == name; });
    return found ? **found : NONE;
}
