#include "startup/SplashSceneController.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "app/SocialLoginManagers.h"
#include "content/AssetBundleManager.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engagement/ReminderManager.h"
#include "engagement/TutorialManager.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "platform/AttributionService.h"
#include "protocol/ApiManager.h"
#include "protocol/WebSocketManager.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"
#include <QQuickWindow>
#include <QRandomGenerator>

namespace {
constexpr double STEP_TIME = 0.5;
constexpr double RETRY_AFTER = 2;
constexpr double CONSENT_WAIT = 6;
constexpr int FIRST_STEPS = 5, STEPS_TO_CONNECTION = 2;
}

// ---- Set-up

void SplashSceneController::OnAwake()
{
    BaseSceneController::OnAwake();
    Device::SetKeepAwake(true);
    StartManagers();
    static const bool sIsResolutionPrepared = (PrepareDeviceResolution(), true);
    Q_UNUSED(sIsResolutionPrepared);
    if (PreferenceHelper::GetInt(PreferenceKey::LANGUAGE_CHANGED, 0) == 1)
        FlushLanguage();
}

// Some managers listen to others from their constructors on, so the order counts.
void SplashSceneController::StartManagers()
{
    LocalizationManager::Instance();
    FacebookLoginManager::Instance();
    AppleLoginManager::Instance();
    GoogleLoginManager::Instance();
    WebSocketManager::Instance();
    EventManager::Instance();
    App::Instance();
    ProcessDeepLinkManager::Instance();
    ApiManager::Instance();
    ScenesManager::Instance();
    AdManager::Instance();
    ReminderManager::Instance();
    TutorialManager::Instance();
}

bool SplashSceneController::IsWeakDevice(int memoryMB, int processorMHz, int processorCount)
{
    return memoryMB < 4000 || (processorMHz > 0 && processorMHz < 1751) || processorCount <= 7;
}

void SplashSceneController::PrepareDeviceResolution()
{
    // A desktop's window has few pixels to begin with.
    const bool isFullScreen = Stage::Window()->visibility() == QWindow::FullScreen;
    if (!isFullScreen || !IsWeakDevice(Device::GetMemoryMB(), Device::GetProcessorMHz(), Device::GetProcessorCount()))
        return;
    App::Instance()->resolutionFactor = 2.0 / 3;
    Stage::SetResolution(Stage::Window()->size() * 2 / 3);
}

// Called after the player has chosen another language or moved to another country.
void SplashSceneController::FlushLanguage()
{
    AssetBundleManager::Instance()->UnloadAndClearAllBundles();
    AssetBundleManager::Instance()->ClearAllCaches();
    LocalizationManager::Instance()->UnloadLanguageFile();
    PreferenceHelper::SetInt(PreferenceKey::LANGUAGE_CHANGED, 0);
    LocalizationManager::Instance()->InitLanguage(PreferenceHelper::GetString(PreferenceKey::SELECTED_LANGUAGE));
}

void SplashSceneController::OnStart()
{
    BaseSceneController::OnStart();
    IndicatorLayout::HideIndicator();
    App::Instance()->DisconnectFromWebSocket();         // the scene before may still be opening a connection
    mLoadingBar.SetTitle(Strings::SPLASH_SCENE_LOADING_TEXT);
    mLoadingBar.SetValue(0);
    txtVersionNumber.SetText("v " + GetApplicationVersion());

    const auto begin = [this] { NextProgressStep([this] { SendGetServerConfigRequest(); }); };
    if (PreferenceHelper::GetAdvertisingId().isEmpty())
        GetAdvertisingId(begin);
    else
        begin();
    CheckUserConsent();
    AnalyticsManager::Instance()->AppOpen();
    AttributionService::Start(CONSENT_WAIT);
}

void SplashSceneController::CheckUserConsent()
{
    const bool isSignedIn = !PreferenceHelper::GetUId().isEmpty() && !PreferenceHelper::GetAuthToken().isEmpty();
    const bool wasShown = PreferenceHelper::GetInt(PreferenceKey::USER_CONSENT_SHOWN_BEFORE, 0) == 1;
    if (isSignedIn && !wasShown && !AdManager::Instance()->mIsAskedUserConsent && !App::Instance()->IsTutorialAvailable())
        App::Instance()->SetUserConsentQuestionAvailable(true);
}

void SplashSceneController::OnDestroyed()
{
    mIsOver = true;
    BeginPass();
    BaseSceneController::OnDestroyed();
}

// ---- Answers and events

void SplashSceneController::OnApiResponseReceive(ApiMethod, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess)
{
    mCalls.OnResponse(baseResponse, isSuccess);
}

void SplashSceneController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    mCalls.OnMessage(dataType, data);
}

void SplashSceneController::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>&, WebSocketDataType dataType, const QString& error)
{
    if (error != Connection::NOT_SIGNED_IN)
        return mCalls.OnError(dataType);
    if (mIsOver)
        return;
    BeginPass();                // the player has signed in on another device meanwhile: no answer comes any more
    ShowFailure(GetString(Strings::API_ERROR_MESSAGE_AUTH_FAILURE));
}

void SplashSceneController::OnEventReceive(int e, const QVariantList& datas)
{
    if (mIsOver)
        return;
    if (mIsInitialRequestsDone)
        mLoadingBar.OnBundleEvent(e);
    if (e == App::ON_WEB_SOCKET_CONNECTED_EVENT)
        OnConnected();
    else if (e == App::ON_WEB_SOCKET_DISCONNECTED_EVENT)
        OnDisconnected();
    else if (e == App::ON_WEB_SOCKET_ERRORED_EVENT)
        mCalls.Fail(mConnection);
    else if (mIsInitialRequestsDone)
        AssetBundleManager::ASSET_BUNDLE_FAILED_EVENT.On(e, datas, [this](bool isAnswered) { ShowFailure(isAnswered); });
}

// ---- Progress

void SplashSceneController::NextProgressStep(std::function<void()> onComplete)
{
    ++mProgressStepCount;
    const int limit = mProgressStepCount * (100 / mTotalProgressStepCount);
    if (mProgressStepCount == mTotalProgressStepCount)
        mProgressTarget = 100;
    else if (limit > mProgressTarget)
        mProgressTarget = QRandomGenerator::global()->bounded(mProgressTarget, limit);
    Tween::Cancel(mBarMove);
    mBarMove = Tween::Value(this, mLoadingBar.Value(), mProgressTarget, STEP_TIME).OnUpdate([this](double percent) { mLoadingBar.SetValue(percent); });
    if (onComplete)
        mNextStep = Tween::Delay(this, STEP_TIME, std::move(onComplete));
}

void SplashSceneController::BeginPass()
{
    ++mPass;
    mCalls.Drop();
    Tween::Cancel(mNextStep);
    Tween::Cancel(mReconnection);
    if (std::exchange(mIsInitialRequestsDone, false))
        AssetBundleManager::Instance()->SetListener({});
    mTotalProgressStepCount = FIRST_STEPS;
    mProgressStepCount = STEPS_TO_CONNECTION;
}

std::function<void()> SplashSceneController::GoOnWithin(double seconds, std::function<void()> next)
{
    const auto once = [=, this, guard = QPointer(this), pass = mPass, isDone = std::make_shared<bool>(false)] {
        if (guard && pass == mPass && !std::exchange(*isDone, true))
            next();
    };
    Tween::Delay(this, seconds, once);
    return once;
}

// ---- What stops the chain

void SplashSceneController::ShowAlert(const QString& message, Strings yes, std::function<void()> onYes, Strings no)
{
    mAlertPopup = AlertPopup::Create(GetSafeArea());
    mAlertPopup->SetMessage(message)
        ->SetCantCloseWithoutAnswer()
        ->SetPositiveButton(GetString(yes), std::move(onYes))
        ->SetNegativeButton(GetString(no), [] { KillApp(); })
        ->Show();
}

void SplashSceneController::ShowFailure(const QString& message)
{
    if (mAlertPopup && !mAlertPopup->IsDestroyed())
        return;
    ShowAlert(message, Strings::INTERNET_CONNECTION_FAILED_POSITIVE_BUTTON, [this] {
        mAlertPopup->Hide(true);
        BeginPass();
        mReconnection = Tween::Delay(this, RETRY_AFTER, [this] { SendGetServerConfigRequest(); });      // the server may have moved, or be under maintenance
    }, Strings::INTERNET_CONNECTION_FAILED_NEGATIVE_BUTTON);
}

void SplashSceneController::StartSceneIfAssetBundleAllLoaded(Scenes scene)
{
    auto* bundles = AssetBundleManager::Instance();
    if (bundles->IsAllBundleLoaded())
        return Leave(scene);
    mIsInitialRequestsDone = true;
    mLoadingBar.ShowBundles();
    bundles->SetListener([this, scene] { Leave(scene); });
    bundles->LoadAllAssetBundles();         // tries the bundles again that were given up meanwhile
}

void SplashSceneController::Leave(Scenes scene)
{
    mIsOver = true;
    StartScene(scene, true);
}

QML_CLASS(SplashSceneController)
#include "moc_SplashSceneController.cpp"
