#include "app/App.h"
#include "app/SocialLoginManagers.h"
#include "core/Extension.h"
#include "economy/AdManager.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engagement/PushNotificationData.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Tween.h"
#include "protocol/LobbyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/SessionMessages.h"
#include "protocol/WebSocketManager.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double RECONNECT_AFTER = 5;
constexpr double SHORT_ABSENCE = 10, LONG_ABSENCE = 300;
constexpr double LONGEST_PAUSE_BETWEEN_LOGINS = 60;
}

// ---- Opening and closing

void App::ConnectToWebSocket()
{
    if (!WebSocketManager::Instance()->IsConnected())
        WebSocketManager::Instance()->Connect();
}

void App::DisconnectFromWebSocket()
{
    mIsCloseExpected = WebSocketManager::Instance()->IsConnected();
    WebSocketManager::Instance()->Disconnect();
}

void App::OnPause()
{
    mPauseTime = Clock::GetEpochTimeSec();
    if (ScenesManager::Instance()->GetActiveScene() == Scenes::SPLASH || mIsProviderOpen || mIsPausedForAd)
        return;
    DisconnectFromWebSocket();
    IndicatorLayout::Create()->Show();
}

void App::AnnouncePause(Pause pause)
{
    mAnnouncedPause = pause;
    mIsProviderOpen = true;
    mPauseTime = Clock::GetEpochTimeSec();
    DisconnectFromWebSocket();
}

void App::OnProviderClosed()
{
    mIsProviderOpen = false;
    ConnectToWebSocket();
}

void App::ClearLoginPause()
{
    mAnnouncedPause = NONE;
    OnProviderClosed();
}

void App::SetPauseForAd(bool isPauseForAd)
{
    mIsPausedForAd = isPauseForAd;
    mPauseTime = Clock::GetEpochTimeSec();
}

void App::OnResume()
{
    mShareId = ProcessDeepLinkManager::Instance()->GetShareKey();
    mLobbyId = ProcessDeepLinkManager::Instance()->GetLobbyKey();
    if (mIsPausedForAd)
        ConnectToWebSocket();
    if (!mServerConfigReceived || mIsProviderOpen)
        return;
    totalMatchCountAtSession = 0;
    ConnectToWebSocket();
}

void App::OnWebSocketConnect()
{
    mIsCloseExpected = false;       // a close from now on is another matter
    if (ScenesManager::Instance()->GetActiveScene() != Scenes::SPLASH) {
        if (mAlertPopup)
            mAlertPopup->Hide(true);
        const LoginRequest login = GetLoginRequest();
        if (!login.uid.isEmpty() && !login.token.isEmpty()) {
            SendWebSocketData(login);
        } else if (mAnnouncedPause != NONE) {
            ContinueLogin();
        } else {
            IndicatorLayout::HideIndicator();
        }
    }
    SendEvent(ON_WEB_SOCKET_CONNECTED_EVENT);
}

void App::ContinueLogin()
{
    switch (std::exchange(mAnnouncedPause, NONE)) {
    case FACEBOOK:
        FacebookLoginManager::Instance()->ContinueFacebookProcess();
        break;
    case APPLE:
        AppleLoginManager::Instance()->ContinueLoginProcess();
        break;
    case GOOGLE:
        GoogleLoginManager::Instance()->ContinueLoginProcess();
        break;
    case NONE:
        break;
    }
}

void App::OnWebSocketError()
{
    SendEvent(ON_WEB_SOCKET_ERRORED_EVENT);
}

void App::OnWebSocketDisconnect()
{
    mIsUserLoggedIn = false;
    const bool isExpected = std::exchange(mIsCloseExpected, false);
    if (isExpected || ScenesManager::Instance()->GetActiveScene() == Scenes::SPLASH || mIsProviderOpen || mIsPausedForAd) {
        SendEvent(ON_WEB_SOCKET_DISCONNECTED_EVENT);
        return;
    }
    mPauseTime = Clock::GetEpochTimeSec();
    ShowConnectionLost();
    ReconnectLater();
}

void App::ShowConnectionLost()
{
    if (mAlertPopup && !mAlertPopup->IsDestroyed())
        return;
    mAlertPopup = AlertPopup::Create(BaseLayout::GetSafeArea());
    mAlertPopup->SetMessage(GetString(Strings::INTERNET_CONNECTION_FAILED))
        ->SetCantCloseWithoutAnswer()
        ->SetPositiveButton(GetString(Strings::INTERNET_CONNECTION_FAILED_POSITIVE_BUTTON), [this] {
            if (WebSocketManager::Instance()->IsConnected())
                mAlertPopup->Hide(true);
            else
                ConnectToWebSocket();
        })
        ->SetNegativeButton(GetString(Strings::INTERNET_CONNECTION_FAILED_NEGATIVE_BUTTON), [] { KillApp(); })
        ->SetCancelable<AlertPopup>(false)
        ->Show();
}

void App::ReconnectLater()
{
    if (std::exchange(mIsConnectionTried, true))
        return;
    Tween::Delay(this, RECONNECT_AFTER, [this] {
        mIsConnectionTried = false;
        ConnectToWebSocket();
    });
}

// ---- Signing in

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
    loggedInUid = reply.uid;
    mIsUserLoggedIn = true;
    sessionKey = reply.sk;
    mRefusedLogins = 0;
    const Scenes scene = ScenesManager::Instance()->GetActiveScene();
    if (scene == Scenes::SPLASH) {
        owedClaims.SendAll();
        return;
    }

    bool isBusy = true;
    if (scene != Scenes::LOGIN) {
        PreferenceHelper::SetUId(reply.uid);
        SetServerDeltaTime(std::ceil(Clock::GetEpochTimeSec() - reply.timestamp));
        const double away = Clock::GetEpochTimeSec() - mPauseTime;
        if (away > LONG_ABSENCE && mPauseTime > 0) {
            // Links and claims that wait are taken up after the new start.
            mAnnouncedPause = NONE;
            mIsPausedForAd = false;
            ClearMemoryCaches();
            DisconnectFromWebSocket();
            IndicatorLayout::HideIndicator();
            StartScene(Scenes::SPLASH, true);
            return;
        }
        isBusy = false;
        if (away > SHORT_ABSENCE || scene == Scenes::GAME || scene == Scenes::VERSUS) {
            isBusy = mIsResumeProfileResponse = true;
            SendWebSocketData(WebSocketDataType::GET_PROFILE_REQUEST);
        }
        if (!mShareId.isEmpty()) {
            GetPlayerProfileRequest request;
            request.share_id = std::exchange(mShareId, {});
            SendWebSocketData(request);
            ProcessDeepLinkManager::Instance()->ClearShareKey();
        }
        if (!mLobbyId.isEmpty()) {
            JoinLobbyRequest request;
            request.uid = std::exchange(mLobbyId, {});
            SendWebSocketData(request);
            ProcessDeepLinkManager::Instance()->ClearLobbyKey();
        }
        if (mPushNotificationData)
            SendEvent(PUSH_NOTIFICATION_DATA_AVAILABLE_EVENT);
        owedClaims.SendAll();
    }
    if (mAnnouncedPause != NONE) {
        ContinueLogin();
    } else if (std::exchange(mIsPausedForAd, false)) {
        AdManager::Instance()->ContinueAdProcess();
    }
    if (!isBusy)
        IndicatorLayout::HideIndicator();
}

double App::OnLoginRefused()
{
    PreferenceHelper::SetAuthToken("");
    PreferenceHelper::SetUId("");
    DisconnectFromWebSocket();
    // A server that refuses every sign-in is not asked in a tight circle.
    const double pause = mRefusedLogins == 0 ? 0 : qMin(LONGEST_PAUSE_BETWEEN_LOGINS, std::pow(2.0, mRefusedLogins));
    Tween::Delay(this, pause, [this, refusal = ++mRefusedLogins] {
        if (refusal == mRefusedLogins)      // else the player did not wait, and is further by now
            StartScene(Scenes::SPLASH, true);
    });
    return pause;
}

// ---- Coming back to where the player was

void App::OnProfile(const GetProfileResponse& reply)
{
    if (reply.user.uid != loggedInUid)      // somebody else's, asked for by a screen
        return;
    mPauseTime = 0;
    if (!std::exchange(mIsResumeProfileResponse, false))
        return;
    IndicatorLayout::HideIndicator();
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
        SendWebSocketData(request);
    } else if (!user.currentMatchId.isEmpty()) {
        SendWebSocketData(WebSocketDataType::GET_MATCH_DATA_REQUEST);
    } else {
        mIsReconnectingToGame = false;
        SendEvent(GAME_SCENE_MATCH_GONE_EVENT);
    }
}
