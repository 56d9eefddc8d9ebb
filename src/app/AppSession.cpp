#include "app/App.h"
#include "core/Strings.h"
#include "engagement/LocalNotificationManager.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engine/Tween.h"
#include "protocol/ApiMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/SessionMessages.h"
#include "protocol/VersusMessages.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double LONGEST_PAUSE_BETWEEN_LOGINS = 60;
constexpr double PATIENCE = 3;              // seconds; a longer pause needs an alert
constexpr double PAUSE_AFTER_REFUSED_LIST = 10;

// The splash and the login scene read all data themselves.
bool IsEntering()
{
    const Scenes scene = ScenesManager::Instance()->GetActiveScene();
    return scene == Scenes::SPLASH || scene == Scenes::LOGIN;
}

bool IsInGameScene()
{
    return ScenesManager::Instance()->GetActiveScene() == Scenes::GAME;
}
}

// ---- The player goes and comes back

void App::OnPause()
{
    if (!mConnection.IsCoveredByAd() && mConnection.GetState() != Connection::AT_PROVIDER)     // an advertisement or a provider's screen doesn't count as leaving
        totalMatchCountAtSession = 0;
    mConnection.OnPause();
    LocalNotificationManager::Instance()->OnPause();
}

void App::OnResume()
{
    mConnection.OnResume();
}

// ---- Signing in

GetServerConfigRequest App::GetBalancerRequest()
{
    GetServerConfigRequest request;
    request.AddPathParameter("platform", "android");
    request.AddPathParameter("version", GetApplicationVersion());
    if (const QString uid = PreferenceHelper::GetUId(); !uid.isEmpty())
        request.AddPathParameter("uid", uid);
    return request;
}

LoginRequest App::GetLoginRequest()
{
    LoginRequest request;
    request.uid = PreferenceHelper::GetUId();
    request.token = PreferenceHelper::GetAuthToken();
    request.platform = GetPlatformType() == PlatformType::IOS ? PlatformType::IOS : PlatformType::ANDROID;
    request.version = GetApplicationVersion();
    request.dev_id = GetDeviceId();
    request.idfa = PreferenceHelper::GetAdvertisingId();
    return request;
}

void App::OnLoginInfo(const LoginInfoResponse& reply)
{
    if (!mConnection.IsOpen())              // the connection was closed meanwhile
        return;
    loggedInUid = reply.uid;
    sessionKey = reply.sk;
    mRefusedLogins = 0;
    const bool isAnsweredTwice = mConnection.GetState() >= Connection::REFRESHING;      // the request was repeated, and both were answered
    const bool isEntering = IsEntering();
    if (!isEntering) {
        PreferenceHelper::SetUId(reply.uid);
        SetServerDeltaTime(std::ceil(Clock::GetEpochTimeSec() - reply.timestamp));
    }
    if (!mConnection.OnLoginInfo()) {
        ClearMemoryCaches();
        StartScene(Scenes::SPLASH, true);   // that scene also follows the links and sends the claims that wait
        return;
    }
    ReconnectChats();
    ForgetLostChallenges();
    if (!isEntering)
        FollowLinks();
    if (!isAnsweredTwice)
        owedClaims.SendAll(reply.uid);
    mConnection.ContinueCovered();
}

void App::FollowLinks()
{
    auto* links = ProcessDeepLinkManager::Instance();
    if (const QString shareId = links->GetShareKey(); !shareId.isEmpty() && !IsInGameScene()) {     // the game scene shows no profile: the main scene will
        GetPlayerProfileRequest request;
        request.share_id = shareId;
        SendWebSocketData(request);
        links->ClearShareKey();
    }
    // Only in the main scene does the answer lead into the lobby.
    if (const QString lobbyId = links->GetLobbyKey(); !lobbyId.isEmpty() && ScenesManager::Instance()->GetActiveScene() == Scenes::MAIN)
        JoinLobby(lobbyId);
    if (mPushNotificationData)
        SendEvent(PUSH_NOTIFICATION_DATA_AVAILABLE_EVENT);
}

void App::JoinLobby(const QString& key)
{
    IndicatorLayout::Create()->Show();          // a duel or a search that the player starts now would hide the lobby from him
    JoinLobbyRequest request;
    request.uid = key;
    SendWebSocketData(request);
}

void App::OnLoginRefused()
{
    PreferenceHelper::SetAuthToken("");
    PreferenceHelper::SetUId("");
    DisconnectFromWebSocket();
    // A server that refuses every sign-in is asked less and less often.
    const double pause = mRefusedLogins == 0 ? 0 : qMin(LONGEST_PAUSE_BETWEEN_LOGINS, std::pow(2.0, mRefusedLogins));
    ++mRefusedLogins;
    Tween::Cancel(mNewStart);
    mNewStart = Tween::Delay(this, pause, [] { StartScene(Scenes::SPLASH, true); });
    if (pause <= PATIENCE)
        return;
    IndicatorLayout::HideIndicator();
    AlertPopup::Create(BaseLayout::GetSafeArea())
        ->SetMessage(GetString(Strings::API_ERROR_MESSAGE_AUTH_FAILURE))
        ->SetCantCloseWithoutAnswer()
        ->SetPositiveButton(GetString(Strings::INTERNET_CONNECTION_FAILED_POSITIVE_BUTTON), [this] {
            Tween::Cancel(mNewStart);
            StartScene(Scenes::SPLASH, true);
        })
        ->SetNegativeButton(GetString(Strings::INTERNET_CONNECTION_FAILED_NEGATIVE_BUTTON), [] { KillApp(); })
        ->SetCancelable(false)
        ->Show();
}

// ---- Back to where the player was

void App::AskForMyProfile()
{
    ++mAwaitedProfiles;
    SendWebSocketData(WebSocketDataType::GET_PROFILE_REQUEST);
}

void App::ReadProfileAgain()
{
    if (mConnection.GetState() == Connection::SIGNED_IN)        // Connection reads the profile after a reconnect
        AskForMyProfile();
}

void App::OnAnswerMissing()
{
    if (mConnection.GetState() != Connection::SIGNED_IN)        // Connection hides the indicator after the reconnect
        return;
    IndicatorLayout::HideIndicator();
    AlertPopup::ShowMessage(GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
    ForgetAskedMatch();                         // the player does something else by now
    MakeUpForAnswer();
}

// The server may have done what was asked: then the profile or the list of duels shows it.
void App::MakeUpForAnswer()
{
    if (mConnection.GetState() != Connection::SIGNED_IN)        // the reconnect reads everything
        return;
    mIsAnswerMissed = true;
    ANSWER_MISSING_EVENT.Send();
    ReadProfileAgain();
    SendWebSocketData(VersusGetActiveMathesRequest());
}

void App::OnProfile(const GetProfileResponse& reply)
{
    const bool isMine = reply.user.uid == loggedInUid, isBack = mConnection.GetState() == Connection::REFRESHING;
    mIsResumeProfileResponse = isMine && mAwaitedProfiles > 0;
    if (!mIsResumeProfileResponse) {            // a screen has asked for this profile
        if (!IsEntering())
            IndicatorLayout::HideIndicator();
        OnPlayerSeen(reply.GetUser());
        return;
    }
    --mAwaitedProfiles;
    mIsUploadOvertaken = mIsUploadingPicture;
    const User user = reply.GetUser();
    SetMyUser(user);
    if (!isBack)
        return;
    PreferenceHelper::SetUId(user.uid);
    ReadLists();
    SendWebSocketData(WebSocketDataType::GET_QOD_DATA_REQUEST); // a new day may have begun
    if (IsInGameScene())
        ReturnToLobby();
    else
        mConnection.OnRefreshed();
}

void App::ReadLists()
{
    if (GetMyUser().friendsVersion != mFriendsData.version)
        SendWebSocketData(WebSocketDataType::GET_FRIENDS_REQUEST);
    SendWebSocketData(VersusGetMatchRequestsRequest());         // an invitation may have been lost with the connection
    SendWebSocketData(VersusGetActiveMathesRequest());          // the rival may have played meanwhile
}

// Without this the player would miss his chats, friends or duels until the next sign-in.
void App::OnListRefused()
{
    Tween::Cancel(mListsAgain);
    mListsAgain = Tween::Delay(this, PAUSE_AFTER_REFUSED_LIST, [this] {
        if (mConnection.GetState() < Connection::REFRESHING)
            return OnListRefused();         // waits on: after a short absence the sign-in doesn't read them
        AskForChatSessions();
        ReadLists();
    });
}

// A player who is in a lobby returns there, or follows an invitation into another one. For anybody else an invitation waits until he
// is in the main scene.
void App::ReturnToLobby()
{
    if (GetMyUser().lobbyId.isEmpty()) {
        SetLobbyData({});
        return ReturnToMatch();
    }
    const QString invitation = ProcessDeepLinkManager::Instance()->GetLobbyKey();
    JoinLobbyRequest request;
    request.uid = invitation.isEmpty() ? GetMyUser().lobbyId : invitation;
    mConnection.Refresh([request] { SendWebSocketData(request); });
}

void App::OnLobbyData(const LobbyDataResponse& reply)
{
    ProcessDeepLinkManager::Instance()->ClearLobbyKey();
    if (!IsInGameScene())
        return;
    SetLobbyData(reply.GetLobbyData());
    ReturnToMatch();
}

void App::OnLobbyRefused()
{
    auto* links = ProcessDeepLinkManager::Instance();
    const bool wasInvited = !links->GetLobbyKey().isEmpty();
    links->ClearLobbyKey();
    if (!IsInGameScene() || mConnection.GetState() != Connection::REFRESHING)
        return;
    if (!wasInvited)
        GetMyUser().lobbyId.clear();
    ReturnToLobby();
}

void App::ReturnToMatch()
{
    if (!GetMyUser().currentMatchId.isEmpty()) {
        mConnection.Refresh([] { SendWebSocketData(WebSocketDataType::GET_MATCH_DATA_REQUEST); });
        return;
    }
    mConnection.OnRefreshed();
    mIsReconnectingToGame = false;
    SendEvent(GetLobbyData() ? GAME_SCENE_ON_RESUME_EVENT : GAME_SCENE_MATCH_GONE_EVENT);
}

void App::OnMatchData(const MatchDataResponse& reply)
{
    if (!IsInGameScene() || mConnection.GetState() != Connection::REFRESHING)       // the request was repeated: this answer comes second
        return;
    mConnection.OnRefreshed();
    SetMatchData(std::make_shared<MatchData>(reply.GetMatchData()));
    SetCategoryType(GetMatchData()->category);
    SetFriendlyBetType(GetMatchData()->friendlyBetType);
    mIsReconnectingToGame = true;
    SetGameStateData(reply.GetGameStateData());
    SendEvent(GAME_SCENE_ON_RESUME_EVENT);
}

// Called when the match has ended before the server could send it.
void App::OnMatchDataRefused()
{
    if (!IsInGameScene() || mConnection.GetState() != Connection::REFRESHING)
        return;
    GetMyUser().currentMatchId.clear();
    ReturnToMatch();
    ReadProfileAgain();             // the profile was read during the match, and lacks what the match has brought
}
