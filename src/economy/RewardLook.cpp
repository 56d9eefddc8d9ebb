#include "economy/RewardLook.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include <QPainter>

namespace {
template <class T>
QString TitleOf(const QList<T>& catalogue, int id)
{
    const T* item = Extension::Find(catalogue, &T::id, id);
    return item ? item->title : QString();
}

QString GetKind(ItemType item)
{
    switch (item) {
    case ItemType::BOOSTER: return LocalizationManager::GetString(Strings::ITEM_BOOSTER);
    case ItemType::AVATAR: return LocalizationManager::GetString(Strings::ITEM_AVATAR);
    case ItemType::EMOTE_PACK: return LocalizationManager::GetString(Strings::ITEM_EMOTE_PACK);
    case ItemType::COVER_IMAGE: return LocalizationManager::GetString(Strings::ITEM_COVER);
    case ItemType::REACTION: return LocalizationManager::GetString(Strings::ITEM_REACTION);
    case ItemType::PROFILE_UPLOAD: return LocalizationManager::GetString(Strings::ITEM_PROFILE_UPLOAD);
    default: return {};
    }
}

// Three icons close together, for a round place. Those behind are darker, or they would melt into one.
Sprite MakePile(const QString& icon)
{
    return Sprite({100, 100}, [icon](QPainter& painter) {
        const auto draw = [&](const QRectF& place, const QColor& tint) {
            painter.drawImage(place, Sprites::Get(icon).Draw((place.size() * painter.transform().m11()).toSize(), tint));
        };
        draw({0, 4, 58, 58}, "#A8A8A8");
        draw({42, 4, 58, 58}, "#A8A8A8");
        draw({14, 28, 72, 72}, Qt::white);
    });
}
}

Sprite RewardLook::GetSprite(VXContentType content, ItemType item, int itemId)
{
    switch (content) {
    case VXContentType::GEM: return Sprites::Get("gem");
    case VXContentType::COIN: return Sprites::Get("coin");
    case VXContentType::TROPHY: return Sprites::Get("trophy");
    case VXContentType::TICKET: return Sprites::Get("ticket");
    case VXContentType::ENERGY: return Sprites::Get("energy");
    case VXContentType::ITEM: break;
    default: return Sprites::Get("gift");
    }
    const AppContent& pictures = *AppContent::Instance();
    switch (item) {
    case ItemType::BOOSTER: return AppContent::GetBoosterSprite(itemId);
    case ItemType::AVATAR: return pictures.GetAvatarSprite(itemId);
    case ItemType::EMOTE_PACK: return pictures.GetEmoteSprites(itemId).value(0);
    case ItemType::COVER_IMAGE: return pictures.GetCoverSprite(itemId);
    case ItemType::REACTION: return pictures.GetReactionSprite(itemId);
    case ItemType::PROFILE_UPLOAD: return Sprites::Get("camera");
    default: return Sprites::Get("gift");
    }
}

Sprite RewardLook::GetPile(const Reward& reward)
{
    static const QHash<VXContentType, Sprite> sPiles{{VXContentType::GEM, MakePile("gem")}, {VXContentType::COIN, MakePile("coin")}, {VXContentType::TICKET, MakePile("ticket")}};
    return reward.amount > 1 && sPiles.contains(reward.content_type) ? sPiles[reward.content_type] : GetSprite(reward);
}

QString RewardLook::GetItemName(ItemType item, int itemId)
{
    const AppConfig& config = *AppConfig::Instance();
    switch (item) {
    case ItemType::BOOSTER: {
        const BoosterData* booster = config.GetBoostersData().GetBooster(itemId);
        return booster ? booster->title : QString();
    }
    case ItemType::AVATAR: {
        const Avatar* avatar = config.GetAvatarData(itemId);
        return avatar ? avatar->name : QString();
    }
    case ItemType::COVER_IMAGE: {
        const CoverImageData* cover = config.GetCoverData(itemId);
        return cover ? cover->title : QString();
    }
    case ItemType::EMOTE_PACK: return TitleOf(config.GetEmotePacksData().emote_packs, itemId);
    case ItemType::REACTION: return TitleOf(config.GetReactionsData().reactions, itemId);
    default: return {};
    }
}

QString RewardLook::GetText(VXContentType content, ItemType item, int itemId, int amount)
{
    const QString number = LocalizationManager::GetCultureInfo().toString(amount);
    const auto text = [&number](Strings key) { return LocalizationManager::GetString(key, {number}); };
    switch (content) {
    case VXContentType::GEM: return text(Strings::VORBEX_GEM);
    case VXContentType::COIN: return text(Strings::VORBEX_COIN);
    case VXContentType::TROPHY: return text(Strings::VORBEX_TROPHY);
    case VXContentType::TICKET: return text(Strings::VORBEX_TICKET);
    case VXContentType::ENERGY: return number + ' ' + text(Strings::ENERGY);
    case VXContentType::ITEM: return (GetItemName(item, itemId) + ' ' + GetKind(item)).trimmed();
    default: return {};
    }
}

QString RewardLook::GetAmountText(int amount)
{
    return (amount < 10 ? "0" : "") + LocalizationManager::GetCultureInfo().toString(amount);
}
