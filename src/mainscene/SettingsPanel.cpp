#include "mainscene/SettingsPanel.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/SoundManager.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "mainscene/ChangeCountryPopup.h"
#include "mainscene/ContactUsPopup.h"
#include "mainscene/SocialLoginButton.h"
#include "startup/SocialLinker.h"

void SettingsPanel::SetListeners()
{
    Panel::SetListeners();
    for (const auto platform : {SocialPlatformType::FACEBOOK, SocialPlatformType::APPLE, SocialPlatformType::GOOGLE})
        GetLoginButton(platform)->OnClick([this, platform] { OnLoginButtonClick(platform); });
    mSocialLinker->onLinked = [this](SocialPlatformType platform, bool) { GetLoginButton(platform)->ShowLinked(App::Instance()->GetMyUser().nickname); };
    WhenClicked(btnChangeCountry, [this] {
        CreatePopup<ChangeCountryPopup>(true)->SetData([self = QPointer(this)](int index) { if (self) self->OnCountrySelected(index); });
    });
    btnContactUs.OnClick([] { CreatePopup<ContactUsPopup>(true); });
    btnPrivacyPolicy.OnClick([] { OpenLegalPage(App::Instance()->GetParams().privacy_url); });
    btnTermsAndConditions.OnClick([] { OpenLegalPage(App::Instance()->GetParams().terms_url); });
    btnLogout.OnClick([] { LogOut(); });
    btnDeleteAccount.OnClick([this] { OnDeleteAccountClick(); });
}

void SettingsPanel::PrepareUi()
{
    Panel::PrepareUi();
    txtVersion.SetText("v " + GetApplicationVersion());
    const User& me = App::Instance()->GetMyUser();
    btnLoginWithGoogle.SetActive(App::Instance()->GetParams().is_google_signin_available);
    btnLoginWithApple.SetActive(GetPlatformType() != PlatformType::ANDROID);
    for (const auto& button : {btnLoginWithFacebook, btnLoginWithApple, btnLoginWithGoogle})
        button->ShowUnlinked();
    for (const SocialPlatform& login : me.socialLoginsData)
        GetLoginButton(login.platform)->ShowLinked(me.nickname);
    btnChangeCountry.SetActive(!me.country_changed);
    PrepareSwitches();
    SetSocialCommunityButtons();
}

// ---- Music, sounds, vibration and chat

void SettingsPanel::PrepareSwitches()
{
    const App& app = *App::Instance();
    const std::pair<Widget<SettingSwitchButtonLayout>, bool> switches[] = {
        {mMusicSoundSwitchButton, app.IsMusicSoundOn()}, {mSFXSoundSwitchButton, app.IsSFXSoundOn()},
        {mVibrationSwitchButton, app.IsVibrationOn()}, {mChatSwicthButton, app.IsChatOn()}};
    for (const auto& [button, isOn] : switches)
        button->AddListener(this)->SetStatus(isOn ? SwitchButtonStatus::OPEN : SwitchButtonStatus::CLOSE);
}

void SettingsPanel::OnMusicSoundSwitchButtonStatusChange(SwitchButtonStatus status)
{
    App::Instance()->SetMusicSound(status);
    SoundManager::Instance()->MuteLoop(status == SwitchButtonStatus::CLOSE);
}

void SettingsPanel::OnSFXSoundSwitchButtonStatusChange(SwitchButtonStatus status)
{
    App::Instance()->SetSFXSound(status);
}

void SettingsPanel::OnVibrationSwitchButtonStatusChange(SwitchButtonStatus status)
{
    App::Instance()->SetVibration(status);
}

void SettingsPanel::OnChatSwitchButtonStatusChange(SwitchButtonStatus status)
{
    App::Instance()->SetChat(status);
}

// ---- Pages on the web

void SettingsPanel::SetSocialCommunityButtons()
{
    const Params& params = App::Instance()->GetParams();
    const bool isTurkish = LocalizationManager::GetLanguageCode() == LocalizationManager::TR_COUNTRY_CODE;
    QList<SocialLinksData> pages = isTurkish ? params.social_accounts_tr : params.social_accounts_us;
    if (pages.isEmpty())
        pages = params.social_accounts_default;
    const SocialLinksData links = pages.value(0);
    const auto prepare = [](Button& button, const QString& url) {
        button.SetActive(!url.isEmpty());
        WhenClicked(button, [url] { Device::OpenAddress(url); });
    };
    prepare(btnDiscord, links.discord);
    prepare(btnFacebook, links.facebook);
    prepare(btnInstagram, links.instagram);
    prepare(btnTwitter, links.twitter);
}

void SettingsPanel::OpenLegalPage(const QString& url)
{
    PlaySound(Audio::BUTTON_CLICK);
    Device::OpenAddress(url + '_' + Extension::ToENLower(LocalizationManager::GetLanguageCode()) + ".html");
}

QML_CLASS(SettingsPanel)
#include "moc_SettingsPanel.cpp"
