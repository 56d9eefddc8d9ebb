/*
 * Reads the stored catalogues and parameters back into the members, and looks up single entries in
 * them. LoadConfig fills the members, and the lookups then search what is in memory without
 * touching the storage. Before LoadConfig or a setter has run, the lists are as their default
 * constructors leave them.
 */
#include "app/AppConfig.h"
#include "core/Extension.h"
#include "core/PreferenceHelper.h"
#include "protocol/Owned.h"

namespace {
// A record that can't be read from the preferences becomes a default one, so a first start needs
// no special case.
template <class Record>
Record Stored(PreferenceKey key)
{
    return PreferenceHelper::GetData<Record>(key).value_or(Record());
}
}

void AppConfig::LoadConfig()
{
    // Each line replaces the whole record, so data that was set but not stored is lost if this
    // runs later.
    mCategoriesData = Stored<CategoriesData>(PreferenceKey::CATEGORY_DATA);
    mProductsData = Stored<ProductsData>(PreferenceKey::PRODUCTS_DATA);
    mParamsData = Stored<ParamsData>(PreferenceKey::PARAMS_DATA);
    mQuickMessageData = Stored<QuickMessageData>(PreferenceKey::QUICK_MESSAGE_DATA);
    mBoostersData = Stored<BoostersData>(PreferenceKey::BOOSTERS_DATA);
    mEmotePacksData = Stored<EmotePacksData>(PreferenceKey::EMOTE_PACKS_DATA);
    mTrophyRoadData = Stored<TrophyRoadData>(PreferenceKey::TROPHY_ROAD_DATA);
    mCoverImagesData = Stored<CoverImagesData>(PreferenceKey::COVER_IMAGES_DATA);
    mReactionsData = Stored<ReactionsData>(PreferenceKey::REACTIONS_DATA);
    mAvatarsData = Stored<AvatarsData>(PreferenceKey::AVATARS_DATA);
    mLeaguesConfigData = Stored<LeaguesConfigData>(PreferenceKey::LEAGUES_DATA);
}

void AppConfig::ForgetParamsVersion()
{
    // Only the version is cleared and stored: the parameters themselves stay in use until new ones
    // are set.
    mParamsData.version = 0;
    Extension::SaveData(mParamsData, PreferenceKey::PARAMS_DATA);
}

const Category* AppConfig::GetCategoryById(int id) const
{
    return Extension::Find(mCategoriesData.categories, &Category::id, id);
}

const Avatar* AppConfig::GetAvatarData(int id) const
{
    return Extension::Find(mAvatarsData.avatars, &Avatar::id, id);
}

const CoverImageData* AppConfig::GetCoverData(int id) const
{
    return Extension::Find(mCoverImagesData.cover_images, &CoverImageData::id, id);
}

QList<ReactionData> AppConfig::GetMyReactionsDatas() const
{
    return GetOwned(GetMyUser(), ItemType::REACTION, mReactionsData.reactions);
}
