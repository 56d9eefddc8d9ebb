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

// A player's profile. The signed-in player's own has pages on which he changes his avatar, cover, emotes and reactions; that of another
// player has buttons for friendship, messages and reports.
class ProfilePanelNew : public Panel<ProfilePanelNew>, public ITabViewEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    enum Page { PROFILE, AVATARS, COVERS, EMOTES, REACTIONS };
    static ProfilePanelNew* Open(const User& user, Page page = PROFILE);        // replaces the profile that is open
    static void OpenPictureUpload();                        // the player's own, with the popup to upload a photo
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
    // ---- The player's own profile
    void FillPage(int index);
    void RefreshDots();
    void OpenMatchHistory();
    void Tell(Strings message);

    // ---- Another player's profile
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
    ViewList<> dots{this, "dot"};                           // mark new items; one for each page after PROFILE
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
    bool mWasFriend = false;                                // a friendship or request between the two has changed while the profile is open
    QPointer<AlertPopup> mAlert;
};
