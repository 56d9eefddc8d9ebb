#pragma once
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "app/AppSettings.h"
#include "app/AppVersus.h"
#include "app/Connection.h"
#include "app/OwedClaims.h"
#include "core/BaseUtilityController.h"
#include "engine/Clock.h"

struct PushNotificationData;

// The application object: who is signed in, all that the game knows of the player and the server, and the first to hear
// every message. It keeps the state current and tells the screens by its events. It outlives all scenes.
//
// Its parts hold the state, one part for each concern (see AppPart.h). App itself has the session: Connection.h names its states, and
// AppReplies.cpp the function for each message.
class App final : public BaseUtilityController, public BaseManager<App>, public AppEvents, public AppConfig, public AppContent, public AppFriends,
    public AppMatches, public AppPlayer, public AppSettings, public AppVersus
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    using BaseManager<App>::Instance;

    // ---- Connection and session
    void ConnectToWebSocket() { mConnection.Open(); }
    void DisconnectFromWebSocket() { mConnection.Close(); }     // closed on purpose: the player sees no alert
    bool IsLoggedIn() const { return mConnection.IsLoggedIn(); }        // true also before the first sign-in
    const Connection& GetConnection() const { return mConnection; }
    const QString& GetSessionKey() const { return sessionKey; }
    double GetServerDeltaTime() const { return Clock::GetServerDelta(); }       // add it to a server time to get client time
    void SetServerDeltaTime(double seconds) { Clock::SetServerDelta(seconds); }
    double GetServerTime() const { return Clock::GetServerTime(); }
    // Call these before the screen of a sign-in provider or an advertisement covers the game.
    void SetPausedForFacebookLogin() { mConnection.SetPausedForLogin(Connection::FACEBOOK); }
    void SetPausedForAppleLogin() { mConnection.SetPausedForLogin(Connection::APPLE); }
    void SetPausedForGoogleLogin() { mConnection.SetPausedForLogin(Connection::GOOGLE); }
    void OnProviderClosed() { mConnection.OnProviderClosed(); }                 // the provider has answered: connects again, then goes on with the sign-in
    void SetPauseForAd(bool isPauseForAd) { mConnection.SetPauseForAd(isPauseForAd); }
    bool IsResumeProfileResponse() const { return mIsResumeProfileResponse; }  // the last profile was the player's own, and App itself had asked for it
    void AskForMyProfile();                     // asks for App itself, so that the reply isn't taken for that to a screen
    void ReadProfileAgain();                    // call it when the client can't know what the server has done
    void OnAnswerMissing();                     // an answer didn't come in time: tells the player, then calls MakeUpForAnswer
    void MakeUpForAnswer();                     // the server may have done what was asked: reads the profile and the duels again
    static void JoinLobby(const QString& key);  // the main scene opens the lobby when the answer comes
    void ReturnToMatch();                       // reads the match that the player is in; the game scene hears what has become of it
    void OnLoginRefused();                      // deletes the credentials and starts the splash scene, each time after a longer pause
    static struct LoginRequest GetLoginRequest();       // with the stored credentials
    static struct GetServerConfigRequest GetBalancerRequest();     // asks which server to play on
    OwedClaims owedClaims;

    // ---- Stored state
    void LoadData();
    void ClearMemoryCaches();
    void DeleteVersionedData();
    void DeleteAllData();                       // deletes what belongs to the player, before another account is used

    // ---- Push notifications
    const std::shared_ptr<PushNotificationData>& GetPushNotificationData() const { return mPushNotificationData; }
    void SetPushNotificationData(const std::shared_ptr<PushNotificationData>& data);

protected:
    void OnPause() override;
    void OnResume() override;
    void OnWebSocketConnect() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;
    void OnApiResponseReceive(ApiMethod method, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess) override;

private:
    friend class BaseManager<App>;
    friend class AppReplies;        // the table of messages
    App();
    ~App() override;

    void FollowLinks();
    void OnLoginInfo(const struct LoginInfoResponse& reply);

    // ---- Back to where the player was. In the game scene that is a lobby, a match, or both; each can have ended meanwhile.
    void OnProfile(const struct GetProfileResponse& reply);
    void ReturnToLobby();
    void OnLobbyData(const struct LobbyDataResponse& reply);
    void OnLobbyRefused();
    void OnMatchData(const struct MatchDataResponse& reply);
    void OnMatchDataRefused();

    // ---- What may have changed while the connection was lost
    void ReadLists();                           // the friends, invitations and duels
    void OnListRefused();                       // asks for them and the chats again, after a pause

    QString loggedInUid, sessionKey;
    bool mIsResumeProfileResponse = false;
    int mAwaitedProfiles = 0;                   // profiles that App itself has asked for and still waits for
    int mRefusedLogins = 0;
    TweenId mNewStart = 0;
    TweenId mListsAgain = 0;
    Connection mConnection;
    std::shared_ptr<PushNotificationData> mPushNotificationData;
};
