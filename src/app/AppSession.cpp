#include "app/App.h"
#include "core/Extension.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engagement/PushNotificationData.h"
#include "engine/Tween.h"
#include "protocol/ApiMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/SessionMessages.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double LONGEST_PAUSE_BETWEEN_LOGINS = 60;
constexpr double PATIENCE = 3;              // seconds in which nobody wonders why nothing happens
}

// ---- The player goes and comes back

void App::OnPause()
{
    mConnection.OnPause();
}

void App::OnResume()
{
    if (mConnection.GetState() == Connection::AT_PROVIDER)
        return;
    totalMatchCountAtSession = 0;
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
    if (!mConnection.IsOpen())              // left meanwhile
        return;
    loggedInUid = reply.uid;
    sessionKey = reply.sk;
    mRefusedLogins = 0;
    const bool isAnsweredTwice = mConnection.GetState() >= Connection::REFRESHING;      // the question was repeated
    const Scenes scene = ScenesManager::Instance()->GetActiveScene();
    const bool isEntering = scene == Scenes::SPLASH || scene == Scenes::LOGIN;      // there the scene goes on by itself
    if (!isEntering) {
        PreferenceHelper::SetUId(reply.uid);
        SetServerDeltaTime(std::ceil(Clock::GetEpochTimeSec() - reply.timestamp));
    }
    if (!mConnection.OnLoginInfo()) {
        ClearMemoryCaches();
        StartScene(Scenes::SPLASH, true);   // where links and claims that wait are taken up
        return;
    }
    if (!isEntering)
        FollowLinks();
    if (!isAnsweredTwice)
        owedClaims.SendAll();
    mConnection.ContinueCovered();
}

void App::FollowLinks()
{
    auto* links = ProcessDeepLinkManager::Instance();
    if (const QString shareId = links->GetShareKey(); !shareId.isEmpty()) {
        GetPlayerProfileRequest request;
        request.share_id = shareId;
        SendWebSocketData(request);
        links->ClearShareKey();
    }
    if (const QString lobbyId = links->GetLobbyKey(); !lobbyId.isEmpty()) {     // which is kept until the answer is here
        JoinLobbyRequest request;
        request.uid = lobbyId;
        SendWebSocketData(request);
    }
    if (mPushNotificationData)
        SendEvent(PUSH_NOTIFICATION_DATA_AVAILABLE_EVENT);
}

void App::OnLoginRefused()
{
    PreferenceHelper::SetAuthToken("");
    PreferenceHelper::SetUId("");
    DisconnectFromWebSocket();
    // A server that refuses every sign-in is not asked in a tight circle.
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

void App::ReturnToMatch()
{
    if (!GetMyUser().currentMatchId.isEmpty()) {
        mConnection.AskForMatch(WebSocketDataType::GET_MATCH_DATA_REQUEST);
        return;
    }
    SetIsReconnecting(false);
    SendEvent(GAME_SCENE_MATCH_GONE_EVENT);
}

void App::OnProfile(const GetProfileResponse& reply)
{
    const bool isMine = reply.user.uid == loggedInUid;      // else a screen has asked for it
    mIsResumeProfileResponse = isMine && mConnection.OnMyProfile();
    if (!mIsResumeProfileResponse)
        return;
    const User user = reply.GetUser();
    SetMyUser(user);
    PreferenceHelper::SetUId(user.uid);
    if (user.friendsVersion != mFriendsData.version)
        SendWebSocketData(WebSocketDataType::GET_FRIENDS_REQUEST);
    if (ScenesManager::Instance()->GetActiveScene() != Scenes::GAME)
        return;
    if (!user.lobbyId.isEmpty()) {
        JoinLobbyRequest request;
        request.uid = user.lobbyId;
        mConnection.AskForMatch(request);
    } else {
        ReturnToMatch();
    }
}
