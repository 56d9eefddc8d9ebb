#pragma once
#include "core/Panel.h"
#include "mainscene/SettingSwitchButtonLayout.h"
#include "protocol/AccountMessages.h"
#include "startup/AccountChange.h"

class SocialLinker;
class SocialLoginButton;

// The settings page: music, sounds, vibration and chat on this device, the game's pages on the web, and the player's account. The
// methods that change the account are in SettingsPanelAccount.cpp.
class SettingsPanel : public Panel<SettingsPanel>, public ISwitchButtonEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnMusicSoundSwitchButtonStatusChange(SwitchButtonStatus status) override;
    void OnSFXSoundSwitchButtonStatusChange(SwitchButtonStatus status) override;
    void OnVibrationSwitchButtonStatusChange(SwitchButtonStatus status) override;
    void OnChatSwitchButtonStatusChange(SwitchButtonStatus status) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void PrepareSwitches();
    void SetSocialCommunityButtons();
    static void OpenLegalPage(const QString& url);

    // ---- Linked sign-ins
    const Widget<SocialLoginButton>& GetLoginButton(SocialPlatformType platform) const;
    void OnLoginButtonClick(SocialPlatformType platform);
    void HandleSocialUnlinkResponse(const SocialUnlinkResponse& response);

    // ---- Changing the country, signing out, deleting the account
    void OnCountrySelected(int index);
    void HandleChangeCountryResponse(const ChangeCountryResponse& response);
    void HandleDeleteAccountResponse();
    void OnDeleteAccountClick();
    static void LogOut();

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

    Widget<SocialLinker> mSocialLinker{this, "mSocialLinker"};
    AccountChange mAccountChange;
    ChangeCountryRequest mChangeCountryRequest;
};
