/*
 * Keeps one record in memory for each catalogue and for the parameters, and hands them out by
 * const reference. LoadConfig fills them from the device, and the setters replace them while the
 * game runs. Other parts read them through AppConfig::Instance() or, for the getters that override
 * ClientState, through that base. ClientState is a virtual base, so the application object shares
 * a single one among its parts.
 */
#pragma once
#include "app/AppPart.h"
#include "protocol/BoosterData.h"
#include "protocol/Catalogues.h"
#include "protocol/ClientState.h"
#include "protocol/Params.h"
#include "protocol/VXProduct.h"

// What the server says about the game itself: its parameters and catalogues, each stored with its version.
class AppConfig : public virtual ClientState, public AppPart<AppConfig>
{
public:
    void LoadConfig();                          // reads what is stored on the device
    void ForgetParamsVersion();                 // the next start fetches the parameters again

    // The getters copy nothing. A kept reference shows the new data after a setter has run, so
    // take a copy where the old state is still needed.
    const CategoriesData& GetCategoriesData() const override { return mCategoriesData; }
    const ProductsData& GetProductsData() const { return mProductsData; }
    const ParamsData& GetParamsData() const override { return mParamsData; }
    const Params& GetParams() const { return mParamsData.GetParams(); }
    const QuickMessageData& GetQuickMessageData() const override { return mQuickMessageData; }
    const LeaguesConfigData& GetLeaguesConfigData() const { return mLeaguesConfigData; }
    const BoostersData& GetBoostersData() const override { return mBoostersData; }
    const EmotePacksData& GetEmotePacksData() const { return mEmotePacksData; }
    const TrophyRoadData& GetTrophyRoadData() const override { return mTrophyRoadData; }
    const ReactionsData& GetReactionsData() const { return mReactionsData; }
    const CoverImagesData& GetCoverImagesData() const { return mCoverImagesData; }
    const AvatarsData& GetAvatarsData() const { return mAvatarsData; }
    // The setters change the memory alone. Whoever wants the data at the next start must also
    // store it under the key that LoadConfig reads.
    void SetCategoriesData(const CategoriesData& data) { mCategoriesData = data; }
    void SetProductsData(const ProductsData& data) { mProductsData = data; }
    void SetParamsData(const ParamsData& data) { mParamsData = data; }
    void SetQuickMessageData(const QuickMessageData& data) { mQuickMessageData = data; }
    void SetLeaguesConfigData(const LeaguesConfigData& data) { mLeaguesConfigData = data; }
    void SetBoostersData(const BoostersData& data) { mBoostersData = data; }
    void SetEmotePacksData(const EmotePacksData& data) { mEmotePacksData = data; }
    void SetTrophyRoadData(const TrophyRoadData& data) { mTrophyRoadData = data; }
    void SetReactionsData(const ReactionsData& data) { mReactionsData = data; }
    void SetCoverImagesData(const CoverImagesData& data) { mCoverImagesData = data; }
    void SetAvatarsData(const AvatarsData& data) { mAvatarsData = data; }

    // The pointers lead into the lists above, or are null for an unknown id. Don't keep them: a
    // setter or LoadConfig replaces the list, and the entry goes with it.
    const Category* GetCategoryById(int id) const;
    const Avatar* GetAvatarData(int id) const;
    const CoverImageData* GetCoverData(int id) const;
    QList<ReactionData> GetMyReactionsDatas() const;        // free ones and those in the inventory

private:
    CategoriesData mCategoriesData;
    ProductsData mProductsData;
    ParamsData mParamsData;
    QuickMessageData mQuickMessageData;
    LeaguesConfigData mLeaguesConfigData;
    BoostersData mBoostersData;
    EmotePacksData mEmotePacksData;
    TrophyRoadData mTrophyRoadData;
    ReactionsData mReactionsData;
    CoverImagesData mCoverImagesData;
    AvatarsData mAvatarsData;
};
