#include "social/friends/AddFriendPopup.h"
#include "app/App.h"
#include "app/SocialLoginManagers.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "platform/ShareSheet.h"
#include "protocol/FriendMessages.h"
#include "protocol/ProjectSettings.h"
#include "protocol/WebSocketManager.h"
#include "social/friends/AddFacebookFriendsPopup.h"
#include "social/friends/SearchResultItemLayout.h"
#include "startup/SocialLinker.h"
#include <QRegularExpression>

namespace {
constexpr int SHORTEST_ID = 3;                  // with its "#"
constexpr double ALERT_WAY = 67;
}

void AddFriendPopup::Open()
{
    static QPointer<AddFriendPopup> sPopup;
    View(sPopup).Destroy();
    sPopup = CreatePopup<AddFriendPopup>(true);
}

void AddFriendPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnSearch, [this] { Search(); });
    WhenClicked(btnLoginFacebook, [this] { AskFacebook(); });
    WhenClicked(btnSendInvite, [this] { SendInvite(); });
    ifNickname.OnChanged([this] { OnIfValueChanged(); });
    ifNickname.OnSubmit([this] { Search(); });
    mSocialLinker->onLinked = [this](SocialPlatformType, bool isNew) {
        if (!isNew) {
            AskFacebook();
            return;
        }
        RefreshFacebookButton();
        txtLoginFacebookButton.SetText(GetString(Strings::FACEBOOK_FRIENDS));
    };
}

void AddFriendPopup::PrepareUi()
{
    Popup::PrepareUi();
    txtMyId.SetText(AppPlayer::Instance()->GetMyUser().share_id);
    ShowHint(ID_FORMAT);
    RefreshFacebookButton();
}

// ---- By id

void AddFriendPopup::OnIfValueChanged()
{
    static const QRegularExpression sAllowed(Constants::GetSearchRegexPattern());
    if (ifNickname.Text().isEmpty() || sAllowed.match(ifNickname.Text()).hasMatch())
        mChatInputString = ifNickname.Text();
    else
        ifNickname.SetText(mChatInputString);
}

void AddFriendPopup::Search()
{
    QString id = ifNickname.Text().trimmed();
    if (!id.startsWith('#'))
        id.prepend('#');
    if (id.size() < SHORTEST_ID) {
        ShowHint(ID_FORMAT);
        ShowThatTextIsTooShort();
        return;
    }
    if (mIsRequestSent)
        return;
    mSearchResultItemLayout.SetActive(false);
    mIsRequestSent = WebSocketManager::Instance()->IsConnected();
    SearchPlayersRequest request;
    request.id = id;
    SendWebSocketData(request);
}

void AddFriendPopup::ShowHint(Hint hint)
{
    mIdInfoText.SetActive(hint == ID_FORMAT);
    mNoResultAlert.SetActive(hint == NOBODY_FOUND);
    mSearchResultItemLayout.SetActive(hint == RESULT);
}

void AddFriendPopup::ShowThatTextIsTooShort()
{
    if (Tween::IsTweening(mAlert))
        return;
    const double y = mAlertContainer.LocalPosition().y();
    Tween::MoveY(mAlertContainer, y - ALERT_WAY, 1).Ease(QEasingCurve::OutQuint);
    mAlert = Tween::MoveY(mAlertContainer, y, 1).After(4).Ease(QEasingCurve::InQuint);
}

void AddFriendPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<SearchPlayersResponse>(data)) {
        mIsRequestSent = false;
        if (!reply->data.isEmpty())
            mSearchResultItemLayout->SetData(reply->data.first());
        ShowHint(reply->data.isEmpty() ? NOBODY_FOUND : RESULT);
    } else if (const auto reply = As<FacebookFriendsResponse>(data)) {
        CreatePopup<AddFacebookFriendsPopup>(true)->SetData(reply->profiles);
    }
}

void AddFriendPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::SEARCH_PLAYERS_RESPONSE || dataType == WebSocketDataType::SEARCH_PLAYERS_REQUEST)
        mIsRequestSent = false;
}

// ---- Through the social network

void AddFriendPopup::RefreshFacebookButton()
{
    const bool isLinked = SocialLinker::FindLogin(SocialPlatformType::FACEBOOK);
    txtLoginFacebookButton.SetText(GetString(isLinked ? Strings::SEE_YOUR_FACEBOOK_FRIENDS : Strings::LOGIN_WITH_FACEBOOK));
    btnLoginFacebook.SetColor(isLinked ? Constants::BASE_YELLOW_COLOR : Constants::BASE_BLUE_COLOR);
}

void AddFriendPopup::AskFacebook()
{
    if (FacebookLoginManager::Instance()->FacebookLoggedIn())
        FacebookLoginManager::Instance()->GetFriendsPlayingThisGame();
    else
        SocialLinker::SignIn(SocialPlatformType::FACEBOOK);
}

void AddFriendPopup::OnGetFacebookFriends(const QStringList& ids)
{
    Popup::OnGetFacebookFriends(ids);
    GetFacebookFriendsRequest request;
    request.fb_friends = ids;
    SendWebSocketData(request);
}

// ---- By a link

void AddFriendPopup::SendInvite()
{
    const QString id = AppPlayer::Instance()->GetMyUser().share_id;
    ShareSheet::Open(GetString(Strings::DEEP_LINK_ADD_FRIEND, Extension::ToENUpper(id)), ProjectSettings::GetFriendDeepLinkUrl(id).toHtmlEscaped(), [](ShareResult) {});
}

QML_CLASS(AddFriendPopup)
#include "moc_AddFriendPopup.cpp"
