#pragma once
#include "core/BaseController.h"
#include "ui/TabView.h"

class FriendListLayout;
class MainHeaderLayout;

// The page of the main scene for everything between players: a tab with the friends and ways to find more, and a tab with the
// conversations.
class SocialPageController : public BaseController, public ITabViewEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> SHARE_AND_EARN_BUTTON_CLICKED_EVENT;               // MainPageController then presses its button "Share"

    void OnTabSelected(int index) override;

protected:
    void OnAwake() override;
    void SetListeners() override;
    void PrepareUi() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void RefreshShareButton();

    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    Widget<TabView> tabView{this, "tabView"};
    Widget<FriendListLayout> friendsListLayout{this, "friendsListLayout"};
    View goNoFriends{this, "goNoFriends"};
    Button btnFindFriends{this, "btnFindFriends"};
    Button btnFriendRequests{this, "btnFriendRequests"};
    Button btnShareAndEarn{this, "btnShareAndEarn"};
    Button btnLobby{this, "btnLobby"};
    Label txtBtnShare{this, "txtBtnShare"};
    View goShareAndEarnCoinIcon{this, "goShareAndEarnCoinIcon"};
};
