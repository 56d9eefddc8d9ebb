#pragma once
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "app/AppSettings.h"
#include "app/AppVersus.h"
#include "app/OwedClaims.h"
#include "core/BaseUtilityController.h"
#include "engine/Clock.h"

class AlertPopup;
struct PushNotificationData;

// The application object: who is signed in, all that the game knows of the player and the server, and the first to hear
// every message. It keeps the state current and tells the screens by its events. It outlives all scenes.
//
// What it holds lies in its parts, one for each concern (see AppPart.h). Here are the connection and the session;
// AppReplies.cpp says which message goes where.
class App final : public BaseUtilityController, public BaseManager<App>, public AppEvents, public AppConfig, public AppContent, public AppFriends,
    public AppMatches, public AppPlayer, public AppSettings, public AppVersus
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    using BaseManager<App>::Instance;

    // ---- Connection and session
    void ConnectToWebSocket();
    void DisconnectFromWebSocket();             // wanted by the client, so nobody is alarmed
    bool IsLoggedIn() const { return mIsUserLoggedIn; }
    const QString& GetSessionKey() const { return sessionKey; }
    void SetServerConfigReceived(bool isReceived) { mServerConfigReceived = isReceived; }
    double GetServerDeltaTime() const { return Clock::GetServerDelta(); }       // add it to a server time to get client time
    void SetServerDeltaTime(double seconds) { Clock::SetServerDelta(seconds); }
    double GetServerTime() const { return Clock::ToServer(Clock::GetEpochTimeSec()); }
    // The screen of a sign-in provider or an advertisement is about to cover the game.
    void SetPausedForFacebookLogin() { AnnouncePause(FACEBOOK); }
    void SetPausedForAppleLogin() { AnnouncePause(APPLE); }
    void SetPausedForGoogleLogin() { AnnouncePause(GOOGLE); }
    void OnProviderClosed();                    // and has answered: the connection opens, and with it the sign-in goes on
    void ClearLoginPause();                     // it never opened
    void SetPauseForAd(bool isPauseForAd);
    bool IsResumeProfileResponse() const { return mIsResumeProfileResponse; }
    double OnLoginRefused();                    // credentials go, and the start scene begins again after so many seconds: more and more if that goes on
    static struct LoginRequest GetLoginRequest();       // with the stored credentials
    OwedClaims owedClaims;

    // ---- Stored state
    void LoadData();
    void ClearMemoryCaches();
    void DeleteVersionedData();
    void DeleteAllData();                       // of the player who leaves this device

    // ---- Push notifications
    const std::shared_ptr<PushNotificationData>& GetPushNotificationData() const { return mPushNotificationData; }
    void SetPushNotificationData(const std::shared_ptr<PushNotificationData>& data);

protected:
    void OnPause() override;
    void OnResume() override;
    void OnWebSocketConnect() override;
    void OnWebSocketDisconnect() override;
    void OnWebSocketError() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;
    void OnApiResponseReceive(ApiMethod method, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess) override;

private:
    friend class BaseManager<App>;
    friend class AppReplies;        // the table of messages
    App();
    ~App() override;

    enum Pause { NONE, FACEBOOK, APPLE, GOOGLE };
    void AnnouncePause(Pause pause);
    void ContinueLogin();
    void ShowConnectionLost();
    void ReconnectLater();
    void OnLoginInfo(const struct LoginInfoResponse& reply);
    void OnProfile(const struct GetProfileResponse& reply);

    QString loggedInUid, sessionKey, mShareId, mLobbyId;
    double mPauseTime = 0;
    Pause mAnnouncedPause = NONE;
    bool mIsProviderOpen = false, mIsPausedForAd = false, mIsCloseExpected = false, mIsConnectionTried = false;
    bool mIsUserLoggedIn = true, mServerConfigReceived = false, mIsResumeProfileResponse = false;
    int mRefusedLogins = 0;
    QPointer<AlertPopup> mAlertPopup;
    std::shared_ptr<PushNotificationData> mPushNotificationData;
};
