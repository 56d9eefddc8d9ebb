#include "app/AppConfig.h"
#include "core/PreferenceHelper.h"
#include "protocol/Owned.h"

namespace {
template <class Record>
const Record* FindById(const QList<Record>& records, int id)
{
    const auto found = std::find_if(records.cbegin(), records.cend(), [id](const Record& record) { return record.id == id; });
    return found == records.cend() ? nullptr : &*found;
}

template <class Record>
Record Stored(PreferenceKey key)
{
    return PreferenceHelper::GetData<Record>(key).value_or(Record());
}
}

void AppConfig::LoadConfig()
{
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
    mParamsData.version = 0;
    Extension::SaveData(mParamsData, PreferenceKey::PARAMS_DATA);
}

const Category* AppConfig::GetCategoryById(int id) const
{
    return FindById(mCategoriesData.categories, id);
}

const Avatar* AppConfig::GetAvatarData(int id) const
{
    return FindById(mAvatarsData.avatars, id);
}

const CoverImageData* AppConfig::GetCoverData(int id) const
{
    return FindById(mCoverImagesData.cover_images, id);
}

QList<ReactionData> AppConfig::GetMyReactionsDatas() const
{
    return GetOwned(GetMyUser(), ItemType::REACTION, mReactionsData.reactions);
}
