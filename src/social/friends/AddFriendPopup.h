#pragma once
#include "core/Popup.h"
#include "engine/Tween.h"

class SearchResultItemLayout;
class SocialLinker;

// The ways to a new friend: a search for his id, a social network, or a link that the player sends to him.
class AddFriendPopup : public Popup<AddFriendPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> OPEN_MY_PROFILE_EVENT;      // the player has searched for his own id, and tapped the result
    static void Open();                                     // replaces an open popup of this kind

    void OnGetFacebookFriends(const QStringList& ids) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnWebSocketConnect() override { mIsRequestSent = false; }         // the answer was lost with the previous connection
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    enum Hint { ID_FORMAT, NOBODY_FOUND, RESULT };
    void ShowHint(Hint hint);
    void OnIfValueChanged();
    void Search();
    void ShowThatTextIsTooShort();
    void AskFacebook();
    void RefreshFacebookButton();
    void SendInvite();

    InputField ifNickname{this, "ifNickname"};
    Button btnSearch{this, "btnSearch"};
    Button btnLoginFacebook{this, "btnLoginFacebook"};
    Button btnSendInvite{this, "btnSendInvite"};
    Label txtMyId{this, "txtMyId"};
    Label txtLoginFacebookButton{this, "txtLoginFacebookButton"};
    View mIdInfoText{this, "mIdInfoText"};
    View mNoResultAlert{this, "mNoResultAlert"};
    View mAlertContainer{this, "mAlertContainer"};
    Widget<SearchResultItemLayout> mSearchResultItemLayout{this, "mSearchResultItemLayout"};
    Widget<SocialLinker> mSocialLinker{this, "mSocialLinker"};

    QString mChatInputString;                               // the last text without forbidden characters
    bool mIsRequestSent = false;
    TweenId mAlert = 0;
};
