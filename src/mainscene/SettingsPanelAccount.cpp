#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "content/AssetBundleManager.h"
#include "core/SoundManager.h"
#include "core/Strings.h"
#include "mainscene/SettingsPanel.h"
#include "mainscene/SocialLoginButton.h"
#include "startup/SocialLinker.h"
#include "ui/AlertPopup.h"

void SettingsPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Panel::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<SocialUnlinkResponse>(data))
        HandleSocialUnlinkResponse(*reply);
    else if (const auto reply = As<ChangeCountryResponse>(data))
        HandleChangeCountryResponse(*reply);
    else if (dataType == WebSocketDataType::DELETE_ACCOUNT_RESPONSE)
        HandleDeleteAccountResponse();
}

void SettingsPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Panel::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::CHANGE_COUNTRY_RESPONSE || dataType == WebSocketDataType::DELETE_ACCOUNT_REQUEST) {
        mAccountChange.EndWaiting();
        AlertPopup::ShowMessage(GetString(error == "country_changed_already" ? Strings::SETTINGS_PANEL_COUNTRY_CHANGED_ALREADY : Strings::API_ERROR_MESSAGE_UNKNOWN));
    }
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
    if (!SocialLinker::FindLogin(platform)) {
        SocialLinker::SignIn(platform);
        return;
    }
    AlertPopup::Ask(GetString(Strings::SETTINGS_PANEL_SOCIAL_UNLINK_ALERT), [platform] {
        SocialUnlinkRequest request;
        request.platform = platform;
        SendWebSocketData(request);
    });
}

void SettingsPanel::HandleSocialUnlinkResponse(const SocialUnlinkResponse& response)
{
    AlertPopup::ShowMessage(GetString(Strings::ACCOUNT_DISCONNECTED));
    GetLoginButton(response.platform)->ShowUnlinked();
}

// ---- Changing the country, signing out, deleting the account

void SettingsPanel::OnCountrySelected(int index)
{
    const QString country = index == 0 ? LocalizationManager::TR_COUNTRY_CODE : LocalizationManager::US_COUNTRY_CODE;
    if (country == LocalizationManager::GetLanguageCode()) {
        AlertPopup::ShowMessage(GetString(Strings::SETTINGS_PANEL_COUNTY_ALREADY_SELECTED));
        return;
    }
    AlertPopup::Ask(GetString(Strings::SETTINGS_PANEL_CHANGE_COUNTRY_ALERT), [self = QPointer(this), country] {
        if (!self)
            return;
        self->mChangeCountryRequest.country = self->mChangeCountryRequest.locale = country;
        self->mAccountChange.Ask(self->mChangeCountryRequest);
    });
}

void SettingsPanel::HandleChangeCountryResponse(const ChangeCountryResponse& response)
{
    mAccountChange.EndWaiting();
    AccountChange::Replace(response.uid, response.token);
    SoundManager::Instance()->PauseLoopSound();
    App::Instance()->DeleteVersionedData();
    PreferenceHelper::SetString(PreferenceKey::SELECTED_LANGUAGE, mChangeCountryRequest.country);
    PreferenceHelper::SetBool(PreferenceKey::LANGUAGE_CHANGED, true);
    AccountChange::StartAnew();
}

void SettingsPanel::LogOut()
{
    AnalyticsManager::Instance()->Logout();
    AccountChange::Replace({}, {});
    AccountChange::StartAnew();
}

void SettingsPanel::OnDeleteAccountClick()
{
    AnalyticsManager::Instance()->DeleteAccount();
    AlertPopup* alert = AlertPopup::Create()->SetMessage(GetString(Strings::ARE_YOU_SURE_ABOUT_DELETE))->SetCancelable(true);
    // "No" is the button that stands out, so that nobody deletes the account by mistake.
    alert->SetPositiveButton(GetString(Strings::NO_TEXT))
        ->SetNegativeButton(GetString(Strings::YES_TEXT), [self = QPointer(this), alert] {
            if (self)
                self->mAccountChange.Ask(WebSocketDataType::DELETE_ACCOUNT_REQUEST);
            alert->Hide();
        })
        ->Show();
}

void SettingsPanel::HandleDeleteAccountResponse()
{
    mAccountChange.EndWaiting();
    AccountChange::Replace({}, {});
    SoundManager::Instance()->PauseLoopSound();
    App::Instance()->DeleteVersionedData();
    App::Instance()->DeleteTutorialData();
    AssetBundleManager::Instance()->UnloadAndClearAllBundles();
    AssetBundleManager::Instance()->ClearAllCaches();
    PreferenceHelper::SetString(PreferenceKey::SELECTED_LANGUAGE, {});
    AccountChange::StartAnew();
}
