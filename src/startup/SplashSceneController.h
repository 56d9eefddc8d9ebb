#pragma once
#include "core/BaseSceneController.h"
#include "core/PreferenceKey.h"
#include "engine/Tween.h"
#include "protocol/CatalogueMessages.h"
#include "protocol/GuardedCalls.h"
#include "startup/LoadingBar.h"

class AlertPopup;
class AppConfig;
struct CheckDeviceResponse;
struct GetLeaderboardDataResponse;
struct GetProfileResponse;
struct GetServerConfigResponse;
struct LoginInfoResponse;
struct MatchDataResponse;

// The first scene. It leads from the launch to the sign-in, to the main scene or back into a match, in one chain of steps: each
// begins when the one before has been answered. Whatever stays without an answer ends in the connection alert. Every new
// connection begins a new pass at the version list; what has arrived before is not fetched again.
//
// SplashSceneController.cpp: set-up, progress, alerts, the way out. SplashConnection.cpp: from the balancer to current parameters.
// SplashCatalogues.cpp: the lists that the device keeps. SplashSignIn.cpp: the player's account and data, and the scene that follows.
class SplashSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT

public:
    // True: the game draws fewer pixels on this device. `processorMHz` is 0 when it is not known.
    static bool IsWeakDevice(int memoryMB, int processorMHz, int processorCount);
    static bool IsNewerVersion(const QString& version, const QString& than);

    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnApiResponseReceive(ApiMethod method, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

protected:
    void OnAwake() override;
    void OnStart() override;
    void OnDestroyed() override;

private:
    static void PrepareDeviceResolution();
    static void StartManagers();
    static void FlushLanguage();
    static void CheckUserConsent();

    // ---- Progress. The bar is divided into steps; each moves the bar and then calls `onComplete`.
    void NextProgressStep(std::function<void()> onComplete = {});
    void BeginPass();                           // drops all requests and steps that are under way
    // Gives a callback to something that may never call it: `next` runs at that call or after the time limit, once, and not in a later pass.
    std::function<void()> GoOnWithin(double seconds, std::function<void()> next);

    // ---- What stops the chain
    void ShowAlert(const QString& message, Strings yes, std::function<void()> onYes, Strings no);
    void ShowFailure(bool isAnswered) { ShowFailure(GuardedCalls::Explain(isAnswered)); }      // true: the server has answered, so the player's internet works
    void ShowFailure(const QString& message);
    void StartSceneIfAssetBundleAllLoaded(Scenes scene);
    void Leave(Scenes scene);

    // ---- Server, versions and parameters
    void SendGetServerConfigRequest();
    void HandleServerConfigResponse(const GetServerConfigResponse& response);
    void Connect();
    void OnConnected();
    void OnDisconnected();
    void SendGetVersionsRequest();
    void SendGetParamsRequest();
    void UseParams();
    bool CheckForceUpdate();
    void HandleLocalization(const QString& translationsUrl, std::function<void()> onComplete);

    // ---- Catalogues
    bool CheckClearCache();
    void RefreshVersionedData();
    template <class Response, class Request, class Data>
    void RefreshCatalogue(const Request& request, int version, const Data& held, PreferenceKey key, void (AppConfig::*set)(const Data&));
    void CheckProductsAndStartLogin();

    // ---- Sign-in and initial data
    void StartLogin();
    void SendPrepareRegisterRequest();
    void SendCheckDeviceRequest(const QString& uid, const QString& token);
    void HandleCheckDeviceResponse(const CheckDeviceResponse& response);
    void SendLoginRequest();
    void HandleLoginInfo(const LoginInfoResponse& response);
    void HandleGetProfileResponse(const GetProfileResponse& response);
    void SwitchCountry(const QString& country);
    void SendGetQodRequest();
    void SendGetVersusRequests();
    void SendGetLeaderboardRequest();
    void ChooseScene();
    void SendJoinLobbyRequest(const QString& lobbyId);
    void SendGetMatchDataRequest();
    void HandleMatchCreatedResponse(const MatchDataResponse& response);

    Label txtVersionNumber{this, "txtVersionNumber"};
    LoadingBar mLoadingBar{this};
    GuardedCalls mCalls{this, [this] { ShowFailure(mCalls.WasAnswered()); }};
    GetVersionsResponse mVersionData;
    QString mOwnLobbyId;                        // the player's own lobby, while a link leads to another one
    QPointer<AlertPopup> mAlertPopup;
    int mTotalProgressStepCount = 5, mProgressStepCount = 0, mProgressTarget = 0;
    TweenId mBarMove = 0, mNextStep = 0, mReconnection = 0;
    int mConnection = 0;                        // the id in mCalls of the call that opens the socket
    int mPass = 0;                              // counts the calls of BeginPass
    int mLostConnections = 0;
    bool mHasConnected = false;                 // true from the first try on: server and language are known by then
    bool mIsInitialRequestsDone = false;        // only the content bundles are still missing
    bool mIsOver = false;                       // another scene is about to start, or the player can only quit
};
