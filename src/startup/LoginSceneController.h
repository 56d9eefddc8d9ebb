#pragma once
#include "core/BaseSceneController.h"
#include "protocol/SocialPlatform.h"
#include "protocol/GuardedCalls.h"

class AlertPopup;
class AvatarView;
struct CheckSocialAccountResponse;
struct LoginInfoResponse;
struct RegisterResponse;

// Here a new device gets its account: as a guest with a nickname and an avatar, or with a social sign-in. With a new account it
// signs in on the socket, gets the first data and starts the main scene; an account that exists goes through the splash scene.
//
// LoginSceneController.cpp: what the player fills in and presses. LoginRegistration.cpp: from there to the main scene.
class LoginSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnApiResponseReceive(ApiMethod method, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;
    void OnFacebookLoginSuccess(const QString& providerId, const QString& token, const QString& email, const QString& fullName, const QString& photo) override;
    void OnGoogleLoginSuccess(const QString& providerId, const QString& token, const QString& email, const QString& fullName) override;
    void OnAppleLoginSuccess(const QString& providerId, const QString& token, const QString& fullName) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnStart() override;

private:
    // ---- What the player fills in and presses
    void SelectAvatar(int id);
    void ShowAvatars();
    void CheckUserAgreement(bool isChecked);
    void OnStartClick();
    void ShowAlert(Strings message);
    void OnLoginClick(SocialPlatformType platform);

    // ---- From the form to the main scene
    void Try(std::function<void()> step);       // runs `step`; if no answer comes, an alert offers to try it again
    void ShowFailure(bool isAnswered, std::function<void()> onTryAgain);
    void CloseAlert();
    void OnSocialLogin(SocialPlatformType platform, const QString& id, const QString& token, const QString& name);
    void SendCheckSocialAccountRequest();
    void SendPrepareRegisterRequest();
    void SendRegisterRequest(const QString& uid, const QString& token);
    void HandleRegisterResponse(const RegisterResponse& response);
    void BringIn(const QString& uid, const QString& token);
    void SignIn(const QString& uid, const QString& token);
    void HandleLoginInfo(const LoginInfoResponse& response);
    void SendGetProfileRequest();
    void SendGetQodDataRequest();
    void SendGetLeaderboardDataRequest();
    void StartMainScene();
    void OnContentMissing(bool isAnswered);

    Widget<AvatarView> avatarView{this, "avatarView"};
    Button btnAvatar1{this, "btnAvatar1"};
    Button btnAvatar2{this, "btnAvatar2"};
    View imgAvatar1Circle{this, "imgAvatar1Circle"};
    View imgAvatar2Circle{this, "imgAvatar2Circle"};
    InputField ifUsername{this, "ifUsername"};
    View mAlertContainer{this, "mAlertContainer"};
    Label mAlertText{this, "mAlertText"};
    Button btnStart{this, "btnStart"};
    Button btnLoginWithFacebook{this, "btnLoginWithFacebook"};
    Button btnLoginWithGoogle{this, "btnLoginWithGoogle"};
    Button btnLoginWithApple{this, "btnLoginWithApple"};
    Button btnCheckUserAgreement{this, "btnCheckUserAgreement"};
    View imgUserAgreementCheck{this, "imgUserAgreementCheck"};
    Button btnShowUserAgreement{this, "btnShowUserAgreement"};

    int mSelectedAvatarId = 0;
    bool mUserAgreementChecked = false;
    double mAlertFirstPositionY = 0;
    SocialPlatform mSocialAccount;              // of the last social sign-in in this scene
    QString mSocialName;
    GuardedCalls mCalls{this, [this] { ShowFailure(mCalls.WasAnswered(), [this] { Try(mStep); }); }};
    std::function<void()> mStep;
    QPointer<AlertPopup> mAlert;
};
