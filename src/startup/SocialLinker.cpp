#include "startup/SocialLinker.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/ScreenServices.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "protocol/AccountMessages.h"
#include "startup/AccountSelectionPopup.h"
#include "ui/AlertPopup.h"

void SocialLinker::SignIn(SocialPlatformType platform)
{
    ScreenServices::Login(platform);
}

const SocialPlatform* SocialLinker::FindLogin(SocialPlatformType platform)
{
    const QList<SocialPlatform>& logins = AppPlayer::Instance()->GetMyUser().socialLoginsData;
    return Extension::Find(logins, &SocialPlatform::platform, platform);
}

void SocialLinker::OnFacebookLoginSuccess(const QString& providerId, const QString& token, const QString&, const QString&, const QString&)
{
    Link(SocialPlatformType::FACEBOOK, providerId, token);
}

void SocialLinker::OnAppleLoginSuccess(const QString& providerId, const QString& token, const QString&)
{
    Link(SocialPlatformType::APPLE, providerId, token);
}

void SocialLinker::OnGoogleLoginSuccess(const QString& providerId, const QString& token, const QString& email, const QString&)
{
    Link(SocialPlatformType::GOOGLE, providerId, token, email);
}

void SocialLinker::Link(SocialPlatformType platform, const QString& providerId, const QString& token, const QString& email)
{
    if (const SocialPlatform* login = FindLogin(platform); login && login->pid == providerId) {
        onLinked(platform, false);
        return;
    }
    mLoginPlatformType = platform;
    mLoginProviderId = providerId;
    mLoginProviderToken = token;
    SocialLinkRequest request;
    request.platform = platform;
    request.pid = providerId;
    request.ptoken = token;
    request.email = email;
    SendWebSocketData(request);
}

void SocialLinker::OnAccountConnectClicked(const QString& uid, SocialPlatformType)
{
    SelectSocialAccountRequest request;
    request.uid = uid;
    request.pid = mLoginProviderId;
    request.ptoken = mLoginProviderToken;
    request.platform = mLoginPlatformType;
    mAccountChange.Ask(request);
}

void SocialLinker::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<SocialLinkResponse>(data)) {
        AlertPopup::ShowMessage(GetString(Strings::ACCOUNT_CONNECTED));
        onLinked(reply->data.platform, true);
    } else if (const auto reply = As<SelectedSocialAccountResponse>(data)) {
        mAccountChange.EndWaiting();
        AccountChange::Replace(reply->data.uid, reply->data.token);
        App::Instance()->DeleteVersionedData();
        AccountChange::StartAnew();
    }
}

void SocialLinker::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    const auto linked = As<SocialAlreadyLinkedResponse>(data);
    if (linked && error == "id_already_linked" && !linked->data.isEmpty()) {
        AccountSelectionPopup::Create(GetSafeArea())
            ->SetCancelable(true)
            ->SetData(AppPlayer::Instance()->GetMyUser(), linked->data.first(), linked->platform, this)
            ->Show();
    } else if (dataType == WebSocketDataType::SELECT_SOCIAL_ACCOUNT_REQUEST) {
        mAccountChange.EndWaiting();
        AlertPopup::ShowMessage(GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
    }
}

QML_CLASS(SocialLinker)
#include "moc_SocialLinker.cpp"
