#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Strings.h"
#include "startup/SplashSceneController.h"

// The lists that the device keeps between starts. Only those are fetched whose version is not the server's.

// The server can name one version of the game that deletes all these lists, once.
bool SplashSceneController::CheckClearCache()
{
    const QString version = App::Instance()->GetParams().clear_cache_version;
    if (version != GetApplicationVersion() || version == PreferenceHelper::GetString(PreferenceKey::CLEARED_CACHE_VERSION))
        return false;
    App::Instance()->DeleteVersionedData();
    PreferenceHelper::SetString(PreferenceKey::CLEARED_CACHE_VERSION, version);
    return true;
}

template <class Response, class Request, class Data>
void SplashSceneController::RefreshCatalogue(const Request& request, int version, const Data& held, PreferenceKey key, void (AppConfig::*set)(const Data&))
{
    if (held.version == version && !PreferenceHelper::GetString(key).isEmpty())
        return;
    mCalls.Fetch<Response>(request, [=, this](const Response& response) {
        Extension::SaveData(response.data, key);
        (App::Instance()->*set)(response.data);
        CheckProductsAndStartLogin();
    });
}

void SplashSceneController::RefreshVersionedData()
{
    using enum PreferenceKey;
    AnalyticsManager::Instance()->LogEvent("initial_requests_have_been_sent");
    mLoadingBar.SetTitle(Strings::SPLASH_SCENE_CATEGORIES_PREPARING);
    const App& app = *App::Instance();
    const GetVersionsResponse& now = mVersionData;
    RefreshCatalogue<GetCategoriesResponse>(GetCategoriesRequest(), now.category, app.GetCategoriesData(), CATEGORY_DATA, &App::SetCategoriesData);
    RefreshCatalogue<GetQuickTextMessageResponse>(GetQuickTextMessagesRequest(), now.quick_msgs, app.GetQuickMessageData(), QUICK_MESSAGE_DATA, &App::SetQuickMessageData);
    RefreshCatalogue<GetBoostersResponse>(GetBoostersRequest(), now.boosters, app.GetBoostersData(), BOOSTERS_DATA, &App::SetBoostersData);
    RefreshCatalogue<GetEmotePacksResponse>(GetEmotePacksRequest(), now.emote_packs, app.GetEmotePacksData(), EMOTE_PACKS_DATA, &App::SetEmotePacksData);
    RefreshCatalogue<GetTrophyRoadResponse>(GetTrophyRoadRequest(), now.trophy_road, app.GetTrophyRoadData(), TROPHY_ROAD_DATA, &App::SetTrophyRoadData);
    RefreshCatalogue<GetReactionsResponse>(GetReacitonsRequest(), now.reactions, app.GetReactionsData(), REACTIONS_DATA, &App::SetReactionsData);
    RefreshCatalogue<GetCoverImagesResponse>(GetCoverImagesRequest(), now.cover_images, app.GetCoverImagesData(), COVER_IMAGES_DATA, &App::SetCoverImagesData);
    RefreshCatalogue<GetAvatarsResponse>(GetAvatarsRequest(), now.avatars, app.GetAvatarsData(), AVATARS_DATA, &App::SetAvatarsData);
    RefreshCatalogue<GetLeaguesConfigResponse>(GetLeaguesConfigRequest(), now.leagues, app.GetLeaguesConfigData(), LEAGUES_DATA, &App::SetLeaguesConfigData);
    RefreshCatalogue<GetProductsResponse>(GetProductsRequest(), now.products, app.GetProductsData(), PRODUCTS_DATA, &App::SetProductsData);
    if (!mCalls.IsEveryAnswerIn()) {
        ++mTotalProgressStepCount;
        NextProgressStep();
    }
    CheckProductsAndStartLogin();
}

void SplashSceneController::CheckProductsAndStartLogin()
{
    if (!mCalls.IsEveryAnswerIn())
        return;
    AnalyticsManager::Instance()->LogEvent("initial_requests_done");
    StartLogin();
}
