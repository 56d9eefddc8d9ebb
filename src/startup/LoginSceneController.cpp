#include "startup/LoginSceneController.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "content/AssetBundleManager.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "core/SystemUtils.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/AvatarView.h"

namespace {
constexpr int DEFAULT_AVATAR = 0, FIRST_AVATAR = 2, SECOND_AVATAR = 1;
constexpr int SHORTEST_NAME = 3, LONGEST_NAME = 15;
constexpr double ALERT_HEIGHT = 60;
}

void LoginSceneController::SetListeners()
{
    BaseSceneController::SetListeners();
    ifUsername.Accept(Constants::GetNickNameRegexPattern(), LONGEST_NAME);
    ifUsername.OnSubmit([this] { ifUsername.SetFocus(false); });       // hides the keyboard, which covers the avatars and the start button
    btnStart.OnClick([this] { OnStartClick(); });
    btnAvatar1.OnClick([this] { SelectAvatar(FIRST_AVATAR); });
    btnAvatar2.OnClick([this] { SelectAvatar(SECOND_AVATAR); });
    btnCheckUserAgreement.OnClick([this] { CheckUserAgreement(!mUserAgreementChecked); });
    btnShowUserAgreement.OnClick([] {
        Device::OpenAddress(App::Instance()->GetParams().terms_url + '_' + Extension::ToENLower(LocalizationManager::GetLanguageCode()) + ".html");
    });
    btnLoginWithFacebook.OnClick([this] { OnLoginClick(SocialPlatformType::FACEBOOK); });
    btnLoginWithGoogle.OnClick([this] { OnLoginClick(SocialPlatformType::GOOGLE); });
    btnLoginWithApple.OnClick([this] { OnLoginClick(SocialPlatformType::APPLE); });
}

void LoginSceneController::PrepareUi()
{
    BaseSceneController::PrepareUi();
    btnLoginWithGoogle.SetActive(App::Instance()->GetParams().is_google_signin_available);
    btnLoginWithApple.SetActive(!SystemUtils::IS_ANDROID());
    CheckUserAgreement(false);
    ShowAvatars();
}

void LoginSceneController::OnStart()
{
    BaseSceneController::OnStart();
    mAlertFirstPositionY = mAlertContainer.LocalPosition().y();
    AnalyticsManager::Instance()->PanelOpen("login_panel_open");
    AssetBundleManager::Instance()->LoadAllAssetBundles();      // those that the splash scene could not load
}

void LoginSceneController::OnEventReceive(int e, const QVariantList& datas)
{
    if (e == AssetBundleManager::ASSET_BUNDLE_TYPE_PART_COMPLETE_EVENT)
        ShowAvatars();
    else if (GetSafeArea().Find("SplashPanel"))
        AssetBundleManager::ASSET_BUNDLE_FAILED_EVENT.On(e, datas, [this](bool isAnswered) { OnContentMissing(isAnswered); });
}

void LoginSceneController::SelectAvatar(int id)
{
    PlaySound(Audio::BUTTON_CLICK);
    mSelectedAvatarId = mSelectedAvatarId == id ? DEFAULT_AVATAR : id;
    ShowAvatars();
    avatarView.SetScale(0.8);
    Tween::Scale(avatarView, 1, 0.3).Ease(QEasingCurve::OutBack);
}

void LoginSceneController::ShowAvatars()
{
    const bool areThere = !AssetBundleManager::Instance()->GetBundle(AssetBundleType::AVATARS).pictures.isEmpty();
    const auto show = [areThere](const Widget<AvatarView>& avatar, int id) {
        avatar->SetData(id);
        if (!areThere)
            avatar->SetPlainBlue();
    };
    show(avatarView, mSelectedAvatarId);
    show(Widget<AvatarView>(btnAvatar1.Find("avatar")), FIRST_AVATAR);
    show(Widget<AvatarView>(btnAvatar2.Find("avatar")), SECOND_AVATAR);
    imgAvatar1Circle.SetActive(mSelectedAvatarId == FIRST_AVATAR);
    imgAvatar2Circle.SetActive(mSelectedAvatarId == SECOND_AVATAR);
}

void LoginSceneController::CheckUserAgreement(bool isChecked)
{
    mUserAgreementChecked = isChecked;
    imgUserAgreementCheck.SetActive(isChecked);
}

void LoginSceneController::OnStartClick()
{
    PlaySound(Audio::BUTTON_CLICK);
    AnalyticsManager::Instance()->LogEvent("login_panel_start_button_clicked");
    CheckUserAgreement(true);           // whoever starts agrees
    if (ifUsername.Text().trimmed().size() < SHORTEST_NAME)
        return ShowAlert(Strings::LOGIN_SCENE_LOW_CHARACTER_COUNT_ALERT);
    ifUsername.SetFocus(false);
    Try([this] { SendPrepareRegisterRequest(); });
}

// The message slides out from behind the input, and back after a while.
void LoginSceneController::ShowAlert(Strings message)
{
    mAlertText.SetText(GetString(message));
    if (!Tween::IsTweening(ifUsername.Item()))
        Tween::MoveX(ifUsername, ifUsername.LocalPosition().x() + 50, 0.2).Ease(Tween::Shake()).Loop(3);
    if (Tween::IsTweening(mAlertContainer.Item()))
        return;
    Tween::MoveY(mAlertContainer, mAlertFirstPositionY + ALERT_HEIGHT, 1).Ease(QEasingCurve::OutQuint);
    Tween::MoveY(mAlertContainer, mAlertFirstPositionY, 1).Ease(QEasingCurve::InQuint).After(3);
}

void LoginSceneController::OnLoginClick(SocialPlatformType platform)
{
    PlaySound(Audio::BUTTON_CLICK);
    if (platform == SocialPlatformType::FACEBOOK) {
        AnalyticsManager::Instance()->LogEvent("login_panel_facebook_login_button_clicked");
        LoginWithFacebook();
    } else if (platform == SocialPlatformType::GOOGLE) {
        AnalyticsManager::Instance()->LogEvent("login_panel_google_login_button_clicked");
        LoginWithGoogle();
    } else {
        AnalyticsManager::Instance()->LogEvent("login_panel_apple_login_button_clicked");
        LoginWithApple();
    }
}

QML_CLASS(LoginSceneController)
#include "moc_LoginSceneController.cpp"
