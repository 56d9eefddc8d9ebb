#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "app/SocialLoginManagers.h"
#include "content/AssetBundleManager.h"
#include "core/SoundManager.h"
#include "engine/Tween.h"
#include "mainscene/SettingsPanel.h"
#include "mainscene/SocialLoginButton.h"
#include "startup/AccountSelectionPopup.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double PATIENCE = 10;
}

void SettingsPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<SocialLinkResponse>(data))
        HandleSocialLinkResponse(*reply);
    else if (const auto reply = As<SocialUnlinkResponse>(data))
        HandleSocialUnlinkResponse(*reply);
    else if (const auto reply = As<SelectedSocialAccountResponse>(data))
        HandleSelectSocialAccountResponse(*reply);
    else if (const auto reply = As<ChangeCountryResponse>(data))
        HandleChangeCountryResponse(*reply);
    else if (dataType == WebSocketDataType::DELETE_ACCOUNT_RESPONSE)
        HandleDeleteAccountResponse();
}

void SettingsPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    const auto linked = As<SocialAlreadyLinkedResponse>(data);
    if (linked && error == "id_already_linked" && !linked->data.isEmpty())
        AccountSelectionPopup::Create(GetSafeArea())
            ->SetCancelable(true)
            ->SetData(App::Instance()->GetMyUser(), linked->data.first(), linked->platform, this)
            ->Show();
    else if (dataType == WebSocketDataType::CHANGE_COUNTRY_RESPONSE || dataType == WebSocketDataType::DELETE_ACCOUNT_REQUEST
             || dataType == WebSocketDataType::SELECT_SOCIAL_ACCOUNT_REQUEST) {
        EndWaiting();
        ShowMessage(error == "country_changed_already" ? Strings::SETTINGS_PANEL_COUNTRY_CHANGED_ALREADY : Strings::API_ERROR_MESSAGE_UNKNOWN);
    }
}

AlertPopup* SettingsPanel::Ask(Strings question)
{
    return AlertPopup::Create(GetSafeArea())->SetMessage(GetString(question))->SetCancelable(true);
}

void SettingsPanel::ShowMessage(Strings message)
{
    Ask(message)->SetPositiveButton(GetString(Strings::OK_BUTTON_TEXT))->Show();
}

// ---- Linked sign-ins

const Widget<SocialLoginButton>& SettingsPanel::GetLoginButton(SocialPlatformType platform) const
{
    switch (platform) {
    case SocialPlatformType::FACEBOOK:
        return btnLoginWithFacebook;
    case SocialPlatformType::GOOGLE:
        return btnLoginWithGoogle;
    default:
        return btnLoginWithApple;
    }
}

void SettingsPanel::OnLoginButtonClick(SocialPlatformType platform)
{
    PlaySound(Audio::BUTTON_CLICK);
    const QList<SocialPlatform>& logins = App::Instance()->GetMyUser().socialLoginsData;
    const bool isLinked = std::any_of(logins.begin(), logins.end(), [platform](const SocialPlatform& login) { return login.platform == platform; });
    if (!isLinked) {
        SignIn(platform);
        return;
    }
    Ask(Strings::SETTINGS_PANEL_SOCIAL_UNLINK_ALERT)
        ->SetPositiveButton(GetString(Strings::YES_TEXT), [platform] {
            SocialUnlinkRequest request;
            request.platform = platform;
            SendWebSocketData(request);
        }, true)
        ->SetNegativeButton(GetString(Strings::NO_TEXT))
        ->Show();
}

void SettingsPanel::SignIn(SocialPlatformType platform)
{
    switch (platform) {
    case SocialPlatformType::FACEBOOK:
        App::Instance()->SetPausedForFacebookLogin();
        FacebookLoginManager::Instance()->Login();
        break;
    case SocialPlatformType::GOOGLE:
        App::Instance()->SetPausedForGoogleLogin();
        GoogleLoginManager::Instance()->Login();
        break;
    default:
        App::Instance()->SetPausedForAppleLogin();
        AppleLoginManager::Instance()->Login();
    }
}

void SettingsPanel::OnFacebookLoginSuccess(const QString& providerId, const QString& token, const QString&, const QString&, const QString&)
{
    Link(SocialPlatformType::FACEBOOK, providerId, token);
}

void SettingsPanel::OnAppleLoginSuccess(const QString& providerId, const QString& token, const QString&)
{
    Link(SocialPlatformType::APPLE, providerId, token);
}

void SettingsPanel::OnGoogleLoginSuccess(const QString& providerId, const QString& token, const QString& email, const QString&)
{
    Link(SocialPlatformType::GOOGLE, providerId, token, email);
}

void SettingsPanel::Link(SocialPlatformType platform, const QString& providerId, const QString& token, const QString& email)
{
    SocialLinkRequest request;
    request.platform = platform;
    request.pid = providerId;
    request.ptoken = token;
    request.email = email;
    SendWebSocketData(request);
    mLoginPlatformType = platform;
    mLoginProviderId = providerId;
    mLoginProviderToken = token;
}

void SettingsPanel::HandleSocialLinkResponse(const SocialLinkResponse& response)
{
    ShowMessage(Strings::ACCOUNT_CONNECTED);
    User& me = App::Instance()->GetMyUser();
    GetLoginButton(response.data.platform)->ShowLinked(me.nickname);
    me.socialLoginsData.append(response.data);
}

void SettingsPanel::HandleSocialUnlinkResponse(const SocialUnlinkResponse& response)
{
    QList<SocialPlatform>& logins = App::Instance()->GetMyUser().socialLoginsData;
    const auto login = std::find_if(logins.begin(), logins.end(), [&](const SocialPlatform& each) { return each.platform == response.platform; });
    if (login != logins.end())
        logins.erase(login);
    ShowMessage(Strings::ACCOUNT_DISCONNECTED);
    GetLoginButton(response.platform)->ShowUnlinked();
}

// ---- Another account, another country, none at all

template <class Request>
void SettingsPanel::ChangeAccount(const Request& request)
{
    SendWebSocketData(request);
    IndicatorLayout::Create()->Show();
    // Without an answer nobody knows what the server has done: the next sign-in shows it.
    mWaiting = Tween::Delay(this, PATIENCE, [] { StartAnew(); });
}

void SettingsPanel::EndWaiting()
{
    Tween::Cancel(mWaiting);
    IndicatorLayout::HideIndicator();
}

// Nothing of the player who was here may reach the next one.
void SettingsPanel::ReplaceAccount(const QString& uid, const QString& token)
{
    PreferenceHelper::SetUId(uid);
    PreferenceHelper::SetAuthToken(token);
    App::Instance()->DeleteAllData();
}

void SettingsPanel::StartAnew()
{
    App::Instance()->DisconnectFromWebSocket();
    StartScene(Scenes::SPLASH, true);
}

void SettingsPanel::OnAccountConnectClicked(const QString& uid, SocialPlatformType)
{
    SelectSocialAccountRequest request;
    request.uid = uid;
    request.pid = mLoginProviderId;
    request.ptoken = mLoginProviderToken;
    request.platform = mLoginPlatformType;
    ChangeAccount(request);
}

void SettingsPanel::HandleSelectSocialAccountResponse(const SelectedSocialAccountResponse& response)
{
    EndWaiting();
    ReplaceAccount(response.data.uid, response.data.token);
    App::Instance()->DeleteVersionedData();
    StartAnew();
}

void SettingsPanel::OnCountrySelected(int index)
{
    const QString country = index == 0 ? LocalizationManager::TR_COUNTRY_CODE : LocalizationManager::US_COUNTRY_CODE;
    if (country == LocalizationManager::GetLanguageCode()) {
        ShowMessage(Strings::SETTINGS_PANEL_COUNTY_ALREADY_SELECTED);
        return;
    }
    Ask(Strings::SETTINGS_PANEL_CHANGE_COUNTRY_ALERT)
        ->SetPositiveButton(GetString(Strings::YES_TEXT), [this, country] {
            mChangeCountryRequest.country = mChangeCountryRequest.locale = country;
            ChangeAccount(mChangeCountryRequest);
        }, true)
        ->SetNegativeButton(GetString(Strings::NO_TEXT))
        ->Show();
}

void SettingsPanel::HandleChangeCountryResponse(const ChangeCountryResponse& response)
{
    EndWaiting();
    ReplaceAccount(response.uid, response.token);
    SoundManager::Instance()->PauseLoopSound();
    App::Instance()->DeleteVersionedData();
    PreferenceHelper::SetString(PreferenceKey::SELECTED_LANGUAGE, mChangeCountryRequest.country);
    PreferenceHelper::SetBool(PreferenceKey::LANGUAGE_CHANGED, true);
    StartAnew();
}

void SettingsPanel::LogOut()
{
    AnalyticsManager::Instance()->Logout();
    ReplaceAccount({}, {});
    StartAnew();
}

void SettingsPanel::OnDeleteAccountClick()
{
    AnalyticsManager::Instance()->DeleteAccount();
    AlertPopup* alert = Ask(Strings::ARE_YOU_SURE_ABOUT_DELETE);
    // The button that stands out keeps the account.
    alert->SetPositiveButton(GetString(Strings::NO_TEXT))
        ->SetNegativeButton(GetString(Strings::YES_TEXT), [this, alert] {
            ChangeAccount(WebSocketDataType::DELETE_ACCOUNT_REQUEST);
            alert->Hide();
        })
        ->Show();
}

void SettingsPanel::HandleDeleteAccountResponse()
{
    EndWaiting();
    ReplaceAccount({}, {});
    SoundManager::Instance()->PauseLoopSound();
    App::Instance()->DeleteVersionedData();
    App::Instance()->DeleteTutorialData();
    AssetBundleManager::Instance()->UnloadAndClearAllBundles();
    AssetBundleManager::Instance()->ClearAllCaches();
    PreferenceHelper::SetString(PreferenceKey::SELECTED_LANGUAGE, {});
    StartAnew();
}
