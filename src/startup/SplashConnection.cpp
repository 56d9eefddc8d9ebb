#include "app/App.h"
#include "content/AssetBundleManager.h"
#include "core/Strings.h"
#include "engine/Device.h"
#include "engine/Tween.h"
#include "protocol/ApiMessages.h"
#include "protocol/ProjectSettings.h"
#include "startup/MaintenancePanel.h"
#include "startup/SplashSceneController.h"
#include "ui/AlertPopup.h"
#include <QVersionNumber>

// From the balancer to the game server, its versions and the game's parameters.

namespace {
constexpr double RECONNECT_AFTER = 5;
constexpr int LOSSES_UNTIL_TOLD = 3;        // so many connections are lost before the player hears of it
constexpr double TEXTS_TIME_LIMIT = 10;
}

// ---- The server

void SplashSceneController::SendGetServerConfigRequest()
{
    mLoadingBar.SetTitle(Strings::SPLASH_SCENE_SERVER_SEARCHING);
    mCalls.Fetch<GetServerConfigResponse>(App::GetBalancerRequest(), [this](const GetServerConfigResponse& response) { HandleServerConfigResponse(response); });
}

void SplashSceneController::HandleServerConfigResponse(const GetServerConfigResponse& response)
{
    if (response.maintenance) {
        mIsOver = true;
        MaintenancePanel::Create()->SetCancelable(false)->SetData(response.ends_at)->Show();
        return;
    }
    ProjectSettings::SetApiUrlAndPort(response.ip, response.port);
    const auto connect = [this] { NextProgressStep([this] { Connect(); }); };
    if (!PreferenceHelper::GetString(PreferenceKey::SELECTED_LANGUAGE).isEmpty())
        return connect();
    mCalls.Fetch<CheckCountryResponse>(CheckCountryRequest(), [connect](const CheckCountryResponse& country) {
        LocalizationManager::Instance()->InitLanguage(country.country);
        connect();
    });
}

// Also closes a connection that no longer answers.
void SplashSceneController::Connect()
{
    BeginPass();
    mHasConnected = true;
    mLoadingBar.SetTitle(Strings::SPLASH_SCENE_SOCKET_CONNECTING);
    mConnection = mCalls.Try([] {
        App::Instance()->DisconnectFromWebSocket();
        App::Instance()->ConnectToWebSocket();
    });
}

void SplashSceneController::OnConnected()
{
    if (mAlertPopup)
        mAlertPopup->Hide(true);
    BeginPass();
    AssetBundleManager::Instance()->ClearForReconnection();
    NextProgressStep([this] { SendGetVersionsRequest(); });
}

void SplashSceneController::OnDisconnected()
{
    // Nothing to do: the connection of the scene before has closed late, or mCalls still tries to open a new one.
    if (!mHasConnected || mCalls.IsOpen(mConnection))
        return;
    BeginPass();
    if (++mLostConnections % LOSSES_UNTIL_TOLD == 0)
        ShowFailure(false);
    else
        mReconnection = Tween::Delay(this, RECONNECT_AFTER, [this] { Connect(); });
}

// ---- Versions and parameters

void SplashSceneController::SendGetVersionsRequest()
{
    mLoadingBar.SetTitle(Strings::SPLASH_SCENE_CONTENT_VERSIONS_FETCHING);
    mCalls.Fetch<GetVersionsResponse>(GetVersionsRequest(), [this](const GetVersionsResponse& response) {
        mVersionData = response;
        const ParamsData& params = App::Instance()->GetParamsData();
        params.params.isEmpty() || params.version != response.params ? SendGetParamsRequest() : UseParams();
    });
}

void SplashSceneController::SendGetParamsRequest()
{
    mLoadingBar.SetTitle(Strings::SPLASH_SCENE_SETTINGS_FETCHING);
    mCalls.Fetch<GetParamsResponse>(GetParamsRequest(), [this](const GetParamsResponse& response) {
        const ParamsData params = response.GetParamsData();
        Extension::SaveData(params, PreferenceKey::PARAMS_DATA);
        App::Instance()->SetParamsData(params);
        UseParams();
    });
}

void SplashSceneController::UseParams()
{
    const QString translationsUrl = App::Instance()->GetParams().translation_url;
    if (CheckForceUpdate()) {
        mIsOver = true;
        App::Instance()->DeleteVersionedData();         // the updated game fetches everything again
        HandleLocalization(translationsUrl, {});
    } else if (CheckClearCache()) {
        SendGetParamsRequest();
    } else {
        HandleLocalization(translationsUrl, [this] {
            AssetBundleManager::Instance()->LoadAllAssetBundles();
            RefreshVersionedData();
        });
    }
}

bool SplashSceneController::IsNewerVersion(const QString& version, const QString& than)
{
    return QVersionNumber::fromString(version) > QVersionNumber::fromString(than);
}

bool SplashSceneController::CheckForceUpdate()
{
    const Params& params = App::Instance()->GetParams();
    const bool isIOS = GetPlatformType() == PlatformType::IOS;
    if (!IsNewerVersion(isIOS ? params.min_ios_version : params.min_android_version, GetApplicationVersion()))
        return false;
    ShowAlert(GetString(Strings::FORCE_UPDATE), Strings::FORCE_UPDATE_POSITIVE_BUTTON, [store = isIOS ? params.ios_store_url : params.android_store_url] {
        Device::OpenAddress(store);
        KillApp();
    }, Strings::FORCE_UPDATE_NEGATIVE_BUTTON);
    return true;
}

// When the texts can't be downloaded, the game uses those that it carries.
void SplashSceneController::HandleLocalization(const QString& translationsUrl, std::function<void()> onComplete)
{
    auto* texts = LocalizationManager::Instance();
    texts->SetTranslationsUrl(translationsUrl);
    const auto finish = [texts, onComplete] {
        texts->LoadStringsFromJson();
        texts->LoadCurseWordsFromJson();
        if (onComplete)
            onComplete();
    };
    const int latest = LocalizationManager::GetLanguageCode() == LocalizationManager::TR_COUNTRY_CODE ? mVersionData.localization_tr : mVersionData.localization_us;
    if (!texts->IsFileExpired(latest))
        return finish();

    const auto goOn = GoOnWithin(TEXTS_TIME_LIMIT, finish);
    texts->DownloadLocalizationFile(latest, [goOn](bool) { goOn(); });
}
