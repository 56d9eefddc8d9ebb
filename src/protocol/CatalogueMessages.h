/*
 * Pairs each catalogue call with the answer it expects: a response type, and a request type that
 * binds it to an ApiMethod. Most requests derive from CatalogueRequest, which lets ApiRequest read
 * the answer and then looks for the list in the same text. The versions and the parameters have no
 * such list, so their requests derive from ApiRequest directly, and the parameters bring their own
 * test in IsWhole().
 */
#pragma once
#include "protocol/BaseRequest.h"
#include "protocol/BoosterData.h"
#include "protocol/Catalogues.h"
#include "protocol/VXProduct.h"

// The HTTP calls for the catalogues. `data` is what the device stores.

// The current version of everything that the device keeps a copy of.
struct GetVersionsResponse : BaseResponse
{
    // The member names are also the JSON keys, as FIELDS lists them without Key(), so renaming one
    // changes what is read.
    int boxes = 0;
    int category = 0;
    int leagues = 0;
    int params = 0;
    int products = 0;
    int quick_msgs = 0;
    int friends = 0;
    int avatars = 0;
    int boosters = 0;
    int reactions = 0;
    int emote_packs = 0;
    int cover_images = 0;
    int trophy_road = 0;
    int localization_us = 0;                    // the texts
    int localization_curses_us = 0;             // its list of curse words
    int localization_tr = 0;
    int localization_curses_tr = 0;
    static const RecordFields& Fields();
};

struct GetParamsResponse : BaseResponse
{
    // Kept as JSON text, which GetParamsData() joins with the version into the record.
    JsonText params;
    int v = 0;
    ParamsData GetParamsData() const { return {params.text, v}; }
    // Parameters without a bundle_url don't count as whole. The ParamsData is a temporary that
    // ends with this expression, and only the bool leaves it.
    bool IsWhole() const override { return !GetParamsData().GetParams().bundle_url.isEmpty(); }
    static const RecordFields& Fields();
};

struct GetCategoriesResponse : BaseResponse
{
    CategoriesData data;
    void Check();
    static const RecordFields& Fields();
};

struct GetProductsResponse : BaseResponse
{
    ProductsData data;
    static const RecordFields& Fields();
};

struct GetQuickTextMessageResponse : BaseResponse
{
    QuickMessageData data;
    static const RecordFields& Fields();
};

struct GetBoostersResponse : BaseResponse
{
    BoostersData data;
    // Without this, boosters of unknown kinds would stay in the list with NONE as their type.
    void Check() { data.Check(); }
    static const RecordFields& Fields();
};

struct GetEmotePacksResponse : BaseResponse
{
    EmotePacksData data;
    static const RecordFields& Fields();
};

struct GetReactionsResponse : BaseResponse
{
    ReactionsData data;
    static const RecordFields& Fields();
};

struct GetCoverImagesResponse : BaseResponse
{
    CoverImagesData data;
    static const RecordFields& Fields();
};

struct GetLeaguesConfigResponse : BaseResponse
{
    LeaguesConfigData data;
    static const RecordFields& Fields();
};

struct GetAvatarsResponse : BaseResponse
{
    AvatarsData data;
    static const RecordFields& Fields();
};

struct GetTrophyRoadResponse : BaseResponse
{
    TrophyRoadData data;
    static const RecordFields& Fields();
};

// Whether the answer holds the catalogue's list, whose key is the path of the request. Without it the answer counts as unreadable.
bool HasList(const QString& answer, const QString& name);

// The path of METHOD must equal the list's key in FIELDS, as "boosters" does for
// GetBoostersResponse. If they differ, answers other than errors are turned into null.
template <class Response, ApiMethod METHOD>
struct CatalogueRequest : ApiRequest<Response, METHOD>
{
    std::shared_ptr<BaseResponse> ReadResponse(const QString& json) const override
    {
        // The qualified name calls the base version; a plain virtual call would come back here
        // without end.
        const std::shared_ptr<BaseResponse> response = ApiRequest<Response, METHOD>::ReadResponse(json);
        // The null test must come first, as IsError() needs an object. An error passes without a
        // list, so that the caller can still see it. GetPath() needs `this->` because the base
        // class depends on the template parameters.
        return response && (response->IsError() || HasList(json, this->GetPath())) ? response : nullptr;
    }
};

struct GetVersionsRequest : ApiRequest<GetVersionsResponse, ApiMethod::GET_VERSIONS> {};
struct GetParamsRequest : ApiRequest<GetParamsResponse, ApiMethod::GET_PARAMS> {};
struct GetCategoriesRequest : CatalogueRequest<GetCategoriesResponse, ApiMethod::GET_CATEGORIES> {};
struct GetProductsRequest : CatalogueRequest<GetProductsResponse, ApiMethod::GET_PRODUCTS> {};
struct GetQuickTextMessagesRequest : CatalogueRequest<GetQuickTextMessageResponse, ApiMethod::GET_QUICK_MESSAGES> {};
struct GetBoostersRequest : CatalogueRequest<GetBoostersResponse, ApiMethod::GET_BOOSTERS> {};
struct GetEmotePacksRequest : CatalogueRequest<GetEmotePacksResponse, ApiMethod::GET_EMOTE_PACKS> {};
struct GetReacitonsRequest : CatalogueRequest<GetReactionsResponse, ApiMethod::GET_REACTIONS> {};
struct GetCoverImagesRequest : CatalogueRequest<GetCoverImagesResponse, ApiMethod::GET_COVER_IMAGES> {};
struct GetLeaguesConfigRequest : CatalogueRequest<GetLeaguesConfigResponse, ApiMethod::GET_LEAGUES_CONFIG> {};
struct GetAvatarsRequest : CatalogueRequest<GetAvatarsResponse, ApiMethod::GET_AVATARS> {};
struct GetTrophyRoadRequest : CatalogueRequest<GetTrophyRoadResponse, ApiMethod::GET_TROPHY_ROAD> {};
