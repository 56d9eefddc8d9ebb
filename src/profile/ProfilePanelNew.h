#pragma once
#include "core/Panel.h"
#include "protocol/User.h"
#include "ui/TabView.h"

class AlertPopup;
class MiniProfileLayout;
class ProfilePanelAvatarsPage;
class ProfilePanelCoversPage;
class ProfilePanelEmotesPage;
class ProfilePanelProfilePage;
class ProfilePanelReactionsPage;

// A player's profile: the signed-in player's own, with the pages on which he changes his look, or that of another one, with
// what one can do with him.
class ProfilePanelNew : public Panel<ProfilePanelNew>, public ITabViewEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    enum Page { PROFILE, AVATARS, COVERS, EMOTES, REACTIONS };
    static ProfilePanelNew* Open(const User& user, Page page = PROFILE);        // in place of the one that is open
    static void OpenPictureUpload();                        // one's own, with the way to a picture of one's own
    void SetData(const User& user);
    void OnTabSelected(int index) override;

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDisconnect() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    // ---- One's own
    void FillPage(int index);
    void RefreshDots();
    void OpenMatchHistory();
    void Tell(Strings message);

    // ---- Another one's
    void RefreshFriendButtons();
    void AskForFriendship();
    void AcceptFriendship();
    void RemoveFriend();
    void Report();

    Label txtHeader{this, "txtHeader"};
    Label txtShareId{this, "txtShareId"};
    Button btnOpenMatchHistory{this, "btnOpenMatchHistory"};
    Button btnReport{this, "btnReport"};
    Widget<MiniProfileLayout> miniProfile{this, "miniProfile"};
    Widget<TabView> mTabView{this, "mTabView"};
    ViewList<> dots{this, "dot"};                           // of the pages after the first
    Widget<ProfilePanelProfilePage> pageProfile{this, "pageProfile"};
    Widget<ProfilePanelAvatarsPage> pageAvatars{this, "pageAvatars"};
    Widget<ProfilePanelCoversPage> pageCovers{this, "pageCovers"};
    Widget<ProfilePanelEmotesPage> pageEmotes{this, "pageEmotes"};
    Widget<ProfilePanelReactionsPage> pageReactions{this, "pageReactions"};
    View goFriendContainer{this, "goFriendContainer"};
    Button btnSendMessage{this, "btnSendMessage"};
    Button btnRemoveFriend{this, "btnRemoveFriend"};
    Button btnAddFriend{this, "btnAddFriend"};
    Button btnAcceptFriendRequest{this, "btnAcceptFriendRequest"};
    View lblFriendReqSent{this, "lblFriendReqSent"};

    User mUserData;
    bool isMe = false;
    bool mWasFriend = false;                                // until a moment ago
    QPointer<AlertPopup> mAlert;
};
