#include "progress/TrophyRoadReward.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/RewardLook.h"

namespace {
const QString LAST_WORD_COLOR = "ffe229";

struct Words
{
    QString name, kind;
};

QString GetUpper(Strings key)
{
    return Extension::ToVXUpper(LocalizationManager::GetString(key));
}

QString MarkLastWord(const QString& name)
{
    const qsizetype start = name.lastIndexOf(' ') + 1;
    return name.left(start) + Extension::Colorize(name.mid(start), LAST_WORD_COLOR);
}

QString GetCategoryTitle(int category)
{
    const Category* found = AppConfig::Instance()->GetCategoryById(category);
    return found ? found->title : QString();
}

Words Describe(const TrophyRoadItemData& step)
{
    const QString amount = Extension::GetCurrencyFormattedValue(step.amount);
    switch (step.content_type) {
    case VXContentType::GEM: return {amount, GetUpper(Strings::VORBEX_GEM_SINGLE)};
    case VXContentType::COIN: return {amount, GetUpper(Strings::VORBEX_COIN_SINGLE)};
    case VXContentType::TICKET: return {amount, GetUpper(Strings::TICKET)};
    case VXContentType::ITEM: break;
    case VXContentType::NONE: return {GetUpper(Strings::MAIN_PAGE_COMING_SOON), {}};       // the end of the road
    default: return {};
    }
    const QString name = Extension::ToVXUpper(RewardLook::GetItemName(step.item_type, step.item_id));
    switch (step.item_type) {
    case ItemType::AVATAR: return {MarkLastWord(name), GetUpper(Strings::ITEM_AVATAR)};
    case ItemType::PROFILE_UPLOAD: return {MarkLastWord(GetUpper(Strings::ITEM_PROFILE_UPLOAD)), GetUpper(Strings::PROFILE_PICTURE)};
    case ItemType::REACTION: return {name, GetUpper(Strings::ITEM_REACTION)};
    case ItemType::COVER_IMAGE: return {Extension::ToVXUpper(GetCategoryTitle(step.category)), GetUpper(Strings::ITEM_COVER)};
    case ItemType::EMOTE_PACK: return {name, GetUpper(Strings::ITEM_EMOTE_PACK)};
    case ItemType::BOOSTER: return {name, GetUpper(Strings::ITEM_BOOSTER)};
    default: return {};
    }
}
}

TrophyRoadReward::TrophyRoadReward(ViewOwner* owner)
    : txtContent(owner, "txtContent"), txtDesc(owner, "txtDesc"), imgContent(owner, "imgContent", View::MAY_MISS), imgMasked(owner, "imgMasked", View::MAY_MISS),
      mEmotePackImages(owner, "mEmotePackImages", View::MAY_MISS)
{
}

void TrophyRoadReward::SetData(const TrophyRoadItemData& step, bool isClaimable) const
{
    const Words words = Describe(step);
    txtContent.SetColoredText(words.name);
    txtDesc.SetText(words.kind);
    imgContent.SetSprite(RewardLook::GetSprite(step));
    imgMasked.SetActive(step.item_type == ItemType::AVATAR && !isClaimable);
    const QList<View> images = mEmotePackImages.Children();
    if (images.isEmpty())
        return;
    const QList<Sprite> emotes = AppContent::Instance()->GetEmoteSprites(step.item_id);
    for (qsizetype i = 0; i < images.size(); ++i)
        Image(images[i]).SetSprite(emotes.value(i));
}
