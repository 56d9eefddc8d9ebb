#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/SoundManager.h"
#include "core/Strings.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engagement/PushNotificationManager.h"
#include "protocol/ApiMessages.h"
#include "protocol/FriendMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/ProjectSettings.h"
#include "protocol/SessionMessages.h"
#include "protocol/VersusChatMessages.h"
#include "protocol/VersusMessages.h"
#include "startup/SplashSceneController.h"

// Signs the player in, reads what the first screens need, and chooses the scene that follows.

using enum WebSocketDataType;

namespace {
constexpr int TOKEN_LENGTH = 16;
constexpr double PICTURE_TIME_LIMIT = 10;
}

// ---- The device's account

void SplashSceneController::StartLogin()
{
    mLoadingBar.SetTitle(Strings::SPLASH_SCENE_LOADING_TEXT);
    if (!PreferenceHelper::GetAuthToken().isEmpty() && !PreferenceHelper::GetUId().isEmpty())
        return NextProgressStep([this] { SendLoginRequest(); });
    mTotalProgressStepCount += 2;
    NextProgressStep([this] { SendPrepareRegisterRequest(); });
}

void SplashSceneController::SendPrepareRegisterRequest()
{
    mCalls.Fetch<PrepareRegisterResponse>(PrepareRegisterRequest(), [this](const PrepareRegisterResponse& response) {
        NextProgressStep([=, this, uid = response.uid, token = response.token.left(TOKEN_LENGTH)] { SendCheckDeviceRequest(uid, token); });
    });
}

void SplashSceneController::SendCheckDeviceRequest(const QString& uid, const QString& token)
{
    CheckDeviceRequest request;
    request.id = uid;
    request.token = token;
    request.device_id = GetDeviceId();
    request.idfa = PreferenceHelper::GetAdvertisingId();
    if (request.SetEncToken(ProjectSettings::ENCRYPTION_TOKEN_KEY(), token))
        mCalls.Fetch<CheckDeviceResponse>(request, [this](const CheckDeviceResponse& response) { HandleCheckDeviceResponse(response); });
    else
        ShowFailure(true);
}

void SplashSceneController::HandleCheckDeviceResponse(const CheckDeviceResponse& response)
{
    if (response.status == DeviceStatus::EXISTING_DEVICE && response.data) {
        PreferenceHelper::SetAuthToken(response.data->token.left(TOKEN_LENGTH));
        PreferenceHelper::SetUId(response.data->uid);
        return NextProgressStep([this] { SendLoginRequest(); });
    }
    App::Instance()->DeleteAllData();       // data of a player whose account is gone
    --mTotalProgressStepCount;
    NextProgressStep([this] {
        AnalyticsManager::Instance()->LogEvent("login_scene_starting");
        Leave(Scenes::LOGIN);
    });
}

// ---- Signing in

void SplashSceneController::SendLoginRequest()
{
    mCalls.Ask<LoginInfoResponse>(App::GetLoginRequest(), LOGIN_INFO_RESPONSE, [this](const LoginInfoResponse& response) { HandleLoginInfo(response); }, [this] {
        mIsOver = true;
        App::Instance()->OnLoginRefused();      // starts this scene again without the refused account: the server may know the device
    });
}

void SplashSceneController::HandleLoginInfo(const LoginInfoResponse& response)
{
    App::Instance()->SetLobbyData({});          // a late answer over the old connection may have brought a lobby that the player had left
    App::Instance()->SetMatchData({});
    PreferenceHelper::SetUId(response.uid);
    App::Instance()->SetServerDeltaTime(std::ceil(GetEpochTimeSec() - response.timestamp));
    AnalyticsManager::Instance()->Login();
    AnalyticsManager::Instance()->PanelOpen("splash_scene_open");
    NextProgressStep([this] {
        mCalls.Ask<GetProfileResponse>(GET_PROFILE_REQUEST, PROFILE_RESPONSE, [this](const GetProfileResponse& profile) { HandleGetProfileResponse(profile); });
    });
}

// ---- The initial data, one after another

void SplashSceneController::HandleGetProfileResponse(const GetProfileResponse& response)
{
    // Players from all other countries get the English game.
    const QString country = QLocale::c().toUpper(response.user.country.trimmed());
    const QString language = country == LocalizationManager::TR_COUNTRY_CODE ? LocalizationManager::TR_COUNTRY_CODE : LocalizationManager::US_COUNTRY_CODE;
    if (!country.isEmpty() && language != LocalizationManager::GetLanguageCode())
        return SwitchCountry(language);

    User user = response.GetUser();
    PushNotificationManager::Instance()->SetExternalUserId(user.uid);
    mOwnLobbyId.clear();
    const bool isOnlyInMatch = user.lobbyId.isEmpty() && !user.currentMatchId.isEmpty();       // the main scene follows the link after it
    if (const QString lobbyKey = ProcessDeepLinkManager::Instance()->GetLobbyKey(); !lobbyKey.isEmpty() && !isOnlyInMatch)
        mOwnLobbyId = std::exchange(user.lobbyId, lobbyKey);
    App::Instance()->SetMyUser(user);
    PreferenceHelper::SetUId(user.uid);
    if (user.customization.profile_img_type != ProfileImageType::PROFILE_PICTURE)
        return SendGetQodRequest();
    const auto goOn = GoOnWithin(PICTURE_TIME_LIMIT, [this] { SendGetQodRequest(); });
    App::Instance()->SetMyProfilePicture(user, [goOn](bool) { goOn(); });
}

void SplashSceneController::SwitchCountry(const QString& country)
{
    PreferenceHelper::SetUId("");
    PreferenceHelper::SetAuthToken("");
    SoundManager::Instance()->PauseLoopSound();
    App::Instance()->DeleteAllData();
    App::Instance()->DeleteVersionedData();
    App::Instance()->DisconnectFromWebSocket();
    PreferenceHelper::SetString(PreferenceKey::SELECTED_LANGUAGE, country);
    PreferenceHelper::SetInt(PreferenceKey::LANGUAGE_CHANGED, 1);
    Leave(Scenes::SPLASH);
}

void SplashSceneController::SendGetQodRequest()
{
    mCalls.Ask<GetQodDataResponse>(GET_QOD_DATA_REQUEST, GET_QOD_DATA_RESPONSE, [this](const GetQodDataResponse& response) {
        App::Instance()->SetQodData(response.data);
        SendGetVersusRequests();
    });
}

void SplashSceneController::SendGetVersusRequests()
{
    mCalls.Ask<VersusGetActiveMatchesResponse>(VersusGetActiveMathesRequest(), VERSUS_GET_ACTIVE_MATCHES_RESPONSE, [this](const VersusGetActiveMatchesResponse& matches) {
        App::Instance()->SetVersusListData(matches.GetVersusListItemDatas());
        mCalls.Ask<VersusGetSessionsResponse>(VersusGetSessionsRequest(), VERSUS_GET_SESSIONS_RESPONSE, [this](const VersusGetSessionsResponse& sessions) {
            App::Instance()->SetVersusSessionData(sessions.sessions);
            mCalls.Ask<VersusGetMatchRequestsResponse>(VersusGetMatchRequestsRequest(), VERSUS_GET_MATCH_REQUESTS_RESPONSE,
                                                       [this](const VersusGetMatchRequestsResponse&) { SendGetLeaderboardRequest(); });    // App stores them
        });
    });
}

void SplashSceneController::SendGetLeaderboardRequest()
{
    mCalls.Ask<GetLeaderboardDataResponse>(GET_LEADERBOARD_DATA_REQUEST, GET_LEADERBOARD_DATA_RESPONSE, [this](const GetLeaderboardDataResponse&) {
        mCalls.Ask<GetFriendsResponse>(GET_FRIENDS_REQUEST, GET_FRIENDS_RESPONSE, [this](const GetFriendsResponse&) { ChooseScene(); });     // App stores both answers
    });
}

// ---- The next scene

void SplashSceneController::ChooseScene()
{
    const User& me = App::Instance()->GetMyUser();
    if (!me.lobbyId.isEmpty())
        SendJoinLobbyRequest(me.lobbyId);
    else if (!me.currentMatchId.isEmpty())
        SendGetMatchDataRequest();
    else
        StartSceneIfAssetBundleAllLoaded(Scenes::MAIN);
}

void SplashSceneController::SendJoinLobbyRequest(const QString& lobbyId)
{
    JoinLobbyRequest request;
    request.uid = lobbyId;
    mCalls.Ask<LobbyDataResponse>(request, JOIN_LOBBY_RESPONSE, [this](const LobbyDataResponse& response) {
        App::Instance()->SetLobbyData(response.GetLobbyData());
        if (App::Instance()->GetMyUser().currentMatchId.isEmpty())
            StartSceneIfAssetBundleAllLoaded(Scenes::GAME);
        else
            SendGetMatchDataRequest();
    }, [this] {
        App::Instance()->GetMyUser().lobbyId = std::exchange(mOwnLobbyId, {});
        ChooseScene();
    });
}

void SplashSceneController::SendGetMatchDataRequest()
{
    mCalls.Ask<MatchDataResponse>(GET_MATCH_DATA_REQUEST, MATCH_DATA_RESPONSE, [this](const MatchDataResponse& response) { HandleMatchCreatedResponse(response); },
        [this] { StartSceneIfAssetBundleAllLoaded(App::Instance()->GetMyUser().lobbyId.isEmpty() ? Scenes::MAIN : Scenes::GAME); });      // the match has ended meanwhile
}

void SplashSceneController::HandleMatchCreatedResponse(const MatchDataResponse& response)
{
    App* app = App::Instance();
    const MatchData match = response.GetMatchData();
    app->SetMatchData(std::make_shared<MatchData>(match));
    app->SetCategoryType(match.category);
    app->SetFriendlyBetType(match.friendlyBetType);
    app->SetIsReconnecting(true);
    app->SetGameStateData(response.GetGameStateData());
    app->CountMatch();
    app->LoadImageQuestionTextures(GoOnWithin(PICTURE_TIME_LIMIT, [this] { StartSceneIfAssetBundleAllLoaded(Scenes::GAME); }));
}
