#pragma once
#include "core/BaseController.h"
#include "mainscene/SettingSwitchButtonLayout.h"
#include "protocol/AccountMessages.h"
#include "startup/AccountItemLayout.h"

class AlertPopup;
class SocialLoginButton;

// The settings page: what this device does, the game's pages on the web, and the player's account. What changes the account
// is in SettingsPanelAccount.cpp.
class SettingsPanel : public BaseController, public ISwitchButtonEvent, public IAccountItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    static SettingsPanel* Create(const View& parent);

    void OnMusicSoundSwitchButtonStatusChange(SwitchButtonStatus status) override;
    void OnSFXSoundSwitchButtonStatusChange(SwitchButtonStatus status) override;
    void OnVibrationSwitchButtonStatusChange(SwitchButtonStatus status) override;
    void OnChatSwitchButtonStatusChange(SwitchButtonStatus status) override;

    void OnFacebookLoginSuccess(const QString& providerId, const QString& token, const QString& email, const QString& fullName, const QString& photo) override;
    void OnAppleLoginSuccess(const QString& providerId, const QString& token, const QString& fullName) override;
    void OnGoogleLoginSuccess(const QString& providerId, const QString& token, const QString& email, const QString& fullName) override;
    void OnAccountConnectClicked(const QString& uid, SocialPlatformType platformType) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void PrepareSwitches();
    void SetSocialCommunityButtons();
    static void OpenLegalPage(const QString& url);
    static void ShowMessage(Strings message);
    static AlertPopup* Ask(Strings question);

    // ---- Linked sign-ins
    const Widget<SocialLoginButton>& GetLoginButton(SocialPlatformType platform) const;
    void OnLoginButtonClick(SocialPlatformType platform);
    static void SignIn(SocialPlatformType platform);
    void Link(SocialPlatformType platform, const QString& providerId, const QString& token, const QString& email = {});
    void HandleSocialLinkResponse(const SocialLinkResponse& response);
    void HandleSocialUnlinkResponse(const SocialUnlinkResponse& response);

    // ---- Another account, another country, none at all
    template <class Request>
    void ChangeAccount(const Request& request);
    void EndWaiting();
    void OnCountrySelected(int index);
    void HandleSelectSocialAccountResponse(const SelectedSocialAccountResponse& response);
    void HandleChangeCountryResponse(const ChangeCountryResponse& response);
    void HandleDeleteAccountResponse();
    void OnDeleteAccountClick();
    static void LogOut();
    static void ReplaceAccount(const QString& uid, const QString& token);
    static void StartAnew();

    Button btnBack{this, "btnBack"};
    Button btnDiscord{this, "btnDiscord"};
    Button btnFacebook{this, "btnFacebook"};
    Button btnInstagram{this, "btnInstagram"};
    Button btnTwitter{this, "btnTwitter"};
    Button btnLogout{this, "btnLogout"};
    Button btnDeleteAccount{this, "btnDeleteAccount"};
    Button btnChangeCountry{this, "btnChangeCountry"};
    Button btnContactUs{this, "btnContactUs"};
    Button btnPrivacyPolicy{this, "btnPrivacyPolicy"};
    Button btnTermsAndConditions{this, "btnTermsAndConditions"};
    Widget<SettingSwitchButtonLayout> mMusicSoundSwitchButton{this, "mMusicSoundSwitchButton"};
    Widget<SettingSwitchButtonLayout> mSFXSoundSwitchButton{this, "mSFXSoundSwitchButton"};
    Widget<SettingSwitchButtonLayout> mVibrationSwitchButton{this, "mVibrationSwitchButton"};
    Widget<SettingSwitchButtonLayout> mChatSwicthButton{this, "mChatSwicthButton"};
    Label txtVersion{this, "txtVersion"};
    Widget<SocialLoginButton> btnLoginWithFacebook{this, "btnLoginWithFacebook"};
    Widget<SocialLoginButton> btnLoginWithApple{this, "btnLoginWithApple"};
    Widget<SocialLoginButton> btnLoginWithGoogle{this, "btnLoginWithGoogle"};

    // The sign-in that is being linked, and the country that has been asked for
    SocialPlatformType mLoginPlatformType = SocialPlatformType::NONE;
    QString mLoginProviderId;
    QString mLoginProviderToken;
    ChangeCountryRequest mChangeCountryRequest;
    int mWaiting = 0;
};
