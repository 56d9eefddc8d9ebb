#pragma once
#include "protocol/BaseRequest.h"
#include "protocol/BoosterData.h"
#include "protocol/Catalogues.h"
#include "protocol/VXProduct.h"

// The catalogues, which come over HTTP. `data` is what the device keeps.

// The current version of everything that the device keeps a copy of.
struct GetVersionsResponse : BaseResponse
{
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
    int localization_curses_us = 0;             // the words that chats hide
    int localization_tr = 0;
    int localization_curses_tr = 0;
    static const RecordFields& Fields();
};

struct GetParamsResponse : BaseResponse
{
    JsonText params;
    int v = 0;
    ParamsData GetParamsData() const { return {params.text, v}; }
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

struct GetVersionsRequest : ApiRequest<GetVersionsResponse, ApiMethod::GET_VERSIONS> {};
struct GetParamsRequest : ApiRequest<GetParamsResponse, ApiMethod::GET_PARAMS> {};
struct GetCategoriesRequest : ApiRequest<GetCategoriesResponse, ApiMethod::GET_CATEGORIES> {};
struct GetProductsRequest : ApiRequest<GetProductsResponse, ApiMethod::GET_PRODUCTS> {};
struct GetQuickTextMessagesRequest : ApiRequest<GetQuickTextMessageResponse, ApiMethod::GET_QUICK_MESSAGES> {};
struct GetBoostersRequest : ApiRequest<GetBoostersResponse, ApiMethod::GET_BOOSTERS> {};
struct GetEmotePacksRequest : ApiRequest<GetEmotePacksResponse, ApiMethod::GET_EMOTE_PACKS> {};
struct GetReacitonsRequest : ApiRequest<GetReactionsResponse, ApiMethod::GET_REACTIONS> {};
struct GetCoverImagesRequest : ApiRequest<GetCoverImagesResponse, ApiMethod::GET_COVER_IMAGES> {};
struct GetLeaguesConfigRequest : ApiRequest<GetLeaguesConfigResponse, ApiMethod::GET_LEAGUES_CONFIG> {};
struct GetAvatarsRequest : ApiRequest<GetAvatarsResponse, ApiMethod::GET_AVATARS> {};
struct GetTrophyRoadRequest : ApiRequest<GetTrophyRoadResponse, ApiMethod::GET_TROPHY_ROAD> {};
