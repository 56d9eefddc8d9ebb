#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "content/AssetBundleManager.h"
#include "core/Strings.h"
#include "engine/Tween.h"
#include "platform/AttributionService.h"
#include "protocol/ApiMessages.h"
#include "protocol/FriendMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/ProjectSettings.h"
#include "protocol/SessionMessages.h"
#include "startup/AccountChange.h"
#include "startup/LoginSceneController.h"
#include "startup/SplashPanel.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

using enum WebSocketDataType;

namespace {
constexpr int TOKEN_LENGTH = 16;
constexpr double RETRY_AFTER = 1;          // the alert needs this time to close before another one can open
}

// ---- What the scene hears

void LoginSceneController::OnApiResponseReceive(ApiMethod, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess)
{
    mCalls.OnResponse(baseResponse, isSuccess);
}

void LoginSceneController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    // App also signs in again after a lost connection: the first data are then fetched anew.
    if (const auto login = As<LoginInfoResponse>(data))
        HandleLoginInfo(*login);
    else
        mCalls.OnMessage(dataType, data);
}

void LoginSceneController::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>&, WebSocketDataType dataType, const QString&)
{
    mCalls.OnError(dataType);
}

void LoginSceneController::Try(std::function<void()> step)
{
    CloseAlert();
    if (!GetSafeArea().Find("IndicatorLayout"))         // the indicator stays from the first step to the last, without a flicker
        IndicatorLayout::ShowUntilHidden();
    mCalls.Drop();
    mStep = std::move(step);
    mStep();
}

void LoginSceneController::ShowFailure(bool isAnswered, std::function<void()> onTryAgain)
{
    IndicatorLayout::HideIndicator();
    CloseAlert();
    if (App::Instance()->GetConnection().IsAlertUp())
        return;                     // Connection shows an alert of its own and connects again
    mAlert = AlertPopup::Create(GetSafeArea());
    mAlert->SetMessage(GuardedCalls::Explain(isAnswered))
        ->SetPositiveButton(GetString(Strings::INTERNET_CONNECTION_FAILED_POSITIVE_BUTTON), [this, onTryAgain] {
            IndicatorLayout::ShowUntilHidden();
            Tween::Delay(this, RETRY_AFTER, onTryAgain);
        }, true);
    if (GetSafeArea().Find("SplashPanel").IsNull())
        mAlert->SetCancelable(true);
    else                            // SplashPanel covers the form, so the player can't go back to it
        mAlert->SetCantCloseWithoutAnswer()->SetNegativeButton(GetString(Strings::INTERNET_CONNECTION_FAILED_NEGATIVE_BUTTON), [] { KillApp(); });
    mAlert->Show();
}

void LoginSceneController::CloseAlert()
{
    if (AlertPopup* alert = std::exchange(mAlert, nullptr); alert && !alert->IsDestroyed())
        alert->Hide();
}

// ---- A social sign-in

void LoginSceneController::OnFacebookLoginSuccess(const QString& providerId, const QString& token, const QString&, const QString& fullName, const QString&)
{
    const QString name = fullName.section(' ', 0, 0, QString::SectionSkipEmpty);
    OnSocialLogin(SocialPlatformType::FACEBOOK, providerId, token, name.isEmpty() ? "Player" : name);       // Facebook may not tell the name
}

void LoginSceneController::OnGoogleLoginSuccess(const QString& providerId, const QString& token, const QString&, const QString& fullName)
{
    OnSocialLogin(SocialPlatformType::GOOGLE, providerId, token, fullName);
}

void LoginSceneController::OnAppleLoginSuccess(const QString& providerId, const QString& token, const QString& fullName)
{
    OnSocialLogin(SocialPlatformType::APPLE, providerId, token, fullName);
}

void LoginSceneController::OnSocialLogin(SocialPlatformType platform, const QString& id, const QString& token, const QString& name)
{
    mSocialAccount = {platform, id, token};
    mSocialName = name;
    Try([this] { SendCheckSocialAccountRequest(); });
}

void LoginSceneController::SendCheckSocialAccountRequest()
{
    CheckSocialAccountRequest request;
    request.platform = Extension::GetDescription(SocialPlatformType(mSocialAccount.platform));
    request.pid = mSocialAccount.pid;
    request.token = mSocialAccount.ptoken;
    mCalls.Fetch<CheckSocialAccountResponse>(request, [this](const CheckSocialAccountResponse& response) {
        if (response.status == DeviceStatus::EXISTING_DEVICE && response.data)
            BringIn(response.data->uid, response.data->token);
        else
            SendPrepareRegisterRequest();
    });
}

// ---- A new account

void LoginSceneController::SendPrepareRegisterRequest()
{
    mCalls.Fetch<PrepareRegisterResponse>(PrepareRegisterRequest(), [this](const PrepareRegisterResponse& response) {
        SendRegisterRequest(response.uid, response.token.left(TOKEN_LENGTH));
    });
}

// The provisional credentials open no session, so they are not stored: a new connection would sign in with them.
void LoginSceneController::SendRegisterRequest(const QString& uid, const QString& token)
{
    RegisterRequest request;
    request.id = uid;
    request.token = token;
    request.device_id = GetDeviceId();
    request.avatar_id = mSelectedAvatarId;
    request.country = LocalizationManager::GetLanguageCode();
    request.locale = LocalizationManager::GetUserCultureInfo();
    request.name = mSocialName.isEmpty() ? ifUsername.Text().trimmed() : mSocialName;
    if (!mSocialName.isEmpty()) {
        request.splatform = Extension::GetDescription(SocialPlatformType(mSocialAccount.platform));
        request.spid = mSocialAccount.pid;
        request.sptoken = mSocialAccount.ptoken;
        Extension::SaveData(mSocialAccount, PreferenceKey::SOCIAL_PLATFORM);
    }
    if (!request.SetEncToken(ProjectSettings::ENCRYPTION_TOKEN_KEY(), token))
        return ShowFailure(true, [this] { Try(mStep); });
    const auto handle = [this](const RegisterResponse& response) { HandleRegisterResponse(response); };
    mCalls.Fetch<RegisterResponse>(request, handle, handle);
}

void LoginSceneController::HandleRegisterResponse(const RegisterResponse& response)
{
    if (response.data && response.GetMessage() == SuccessResponseErrorType::ALREADY_HAVE_ACCOUNT)
        return BringIn(response.data->uid, response.data->token);
    if (!response.data || response.IsError())
        return ShowFailure(true, [this] { Try(mStep); });
    const QString platform = Extension::GetDescription(SocialPlatformType(mSocialAccount.platform));
    AnalyticsManager::Instance()->SignedUp(platform);
    AttributionService::Registered(platform);
    SignIn(response.data->uid, response.data->token);
}

// ---- An account that exists. It may have another language, duels, and a match that is going on: the splash scene reads all that.

void LoginSceneController::BringIn(const QString& uid, const QString& token)
{
    AccountChange::Replace(uid, token);
    AccountChange::StartAnew();
}

// ---- The session of a new account, and its first data

void LoginSceneController::SignIn(const QString& uid, const QString& token)
{
    PreferenceHelper::SetUId(uid);
    PreferenceHelper::SetAuthToken(token);
    const auto send = [this] {
        Try([this] {
            App::Instance()->ConnectToWebSocket();
            mCalls.Ask<LoginInfoResponse>(App::GetLoginRequest(), LOGIN_INFO_RESPONSE, {}, [] {});     // App handles a refusal
        });
    };
    if (PreferenceHelper::GetAdvertisingId().isEmpty())
        GetAdvertisingId(send);
    else
        send();
}

void LoginSceneController::HandleLoginInfo(const LoginInfoResponse& response)
{
    PreferenceHelper::SetUId(response.uid);
    App::Instance()->SetServerDeltaTime(GetEpochTimeSec() - response.timestamp);
    Try([this] { SendGetProfileRequest(); });
}

void LoginSceneController::SendGetProfileRequest()
{
    mCalls.Ask<GetProfileResponse>(GET_PROFILE_REQUEST, PROFILE_RESPONSE, [this](const GetProfileResponse& response) {
        App::Instance()->SetMyUser(response.GetUser());
        SendGetQodDataRequest();
    });
}

void LoginSceneController::SendGetQodDataRequest()
{
    mCalls.Ask<GetQodDataResponse>(GET_QOD_DATA_REQUEST, GET_QOD_DATA_RESPONSE, [this](const GetQodDataResponse& response) {
        App::Instance()->SetQodData(response.data);
        SendGetLeaderboardDataRequest();
    });
}

void LoginSceneController::SendGetLeaderboardDataRequest()
{
    mCalls.Ask<GetLeaderboardDataResponse>(GET_LEADERBOARD_DATA_REQUEST, GET_LEADERBOARD_DATA_RESPONSE, [this](const GetLeaderboardDataResponse&) {
        mCalls.Ask<GetFriendsResponse>(GET_FRIENDS_REQUEST, GET_FRIENDS_RESPONSE, [this](const GetFriendsResponse&) {      // App stores both answers
            Try([this] { StartMainScene(); });
        });
    });
}

void LoginSceneController::StartMainScene()
{
    auto* bundles = AssetBundleManager::Instance();
    if (bundles->IsAllBundleLoaded()) {
        AnalyticsManager::Instance()->LogEvent("main_scene_starting");
        StartScene(Scenes::MAIN, true);
        return;
    }
    IndicatorLayout::HideIndicator();
    if (!GetSafeArea().Find("SplashPanel"))
        SplashPanel::Create()->SetCancelable(true)->Show();
    bundles->SetListener([guard = QPointer(this)] {
        if (guard)
            guard->StartMainScene();
    });
    bundles->LoadAllAssetBundles();         // tries the bundles again that were given up meanwhile
}

// The account exists by now: the splash scene asks again where the content is, and signs in.
void LoginSceneController::OnContentMissing(bool isAnswered)
{
    ShowFailure(isAnswered, [] { StartScene(Scenes::SPLASH, true); });
}
