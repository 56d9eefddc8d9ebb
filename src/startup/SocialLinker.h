#pragma once
#include "core/BaseController.h"
#include "startup/AccountChange.h"
#include "startup/AccountItemLayout.h"

struct SocialPlatform;

// Links a sign-in with a provider to the player's account, for the screen in whose template it stands. If another account has
// this sign-in already, the player chooses between the two accounts.
class SocialLinker : public BaseController, public IAccountItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void SignIn(SocialPlatformType platform);
    static const SocialPlatform* FindLogin(SocialPlatformType platform);            // the sign-in that is linked already, or nullptr
    std::function<void(SocialPlatformType, bool isNew)> onLinked;

    void OnFacebookLoginSuccess(const QString& providerId, const QString& token, const QString& email, const QString& fullName, const QString& photo) override;
    void OnAppleLoginSuccess(const QString& providerId, const QString& token, const QString& fullName) override;
    void OnGoogleLoginSuccess(const QString& providerId, const QString& token, const QString& email, const QString& fullName) override;
    void OnAccountConnectClicked(const QString& uid, SocialPlatformType platformType) override;

protected:
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void Link(SocialPlatformType platform, const QString& providerId, const QString& token, const QString& email = {});

    AccountChange mAccountChange;
    SocialPlatformType mLoginPlatformType = SocialPlatformType::NONE;
    QString mLoginProviderId;
    QString mLoginProviderToken;
};
