#pragma once
#include <QString>
#include <array>

// The kinds of content that the server sends in a bundle of its own.
class AssetBundleType
{
public:
    static const AssetBundleType AVATARS, COVERS, CATEGORY_ICONS, EMOTE_PACKS, REACTIONS, OFFERS, PROMOS;
    static const AssetBundleType NONE;                              // stands for an unknown name
    static const std::array<const AssetBundleType*, 7> ALL;

    QString GetName() const { return mName; }
    QString GetItemPathById(int id) const { return QString("%1_%2").arg(mPrefix).arg(id); }       // "cover_12", a picture in the bundle
    static const AssetBundleType& GetByName(const QString& name);

    AssetBundleType(const AssetBundleType&) = delete;
    bool operator==(const AssetBundleType& other) const { return this == &other; }

private:
    constexpr AssetBundleType(const char* name, const char* prefix) : mName(name), mPrefix(prefix) {}

    const char* mName;
    const char* mPrefix;
};
