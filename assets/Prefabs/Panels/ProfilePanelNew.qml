import QtQuick
import Brainwisp
import "../Items" as Items

ProfilePanelNew {
    component PageTab: TabButton {
        Rectangle {
            objectName: "dot"
            visible: false
            x: parent.width / 2 + 40
            y: 4
            width: 34
            height: 34
            radius: 17
            color: Theme.wrong
            border { width: 4; color: Theme.chalk }
        }
    }
    property bool isMe: true

    id: panel
    fillsParent: true

    PageGround {}
    TabView {
        id: tabs
        objectName: "mTabView"
        anchors.fill: parent

        Item {
            id: pages
            objectName: "pages"
            y: panel.isMe ? bar.y + bar.height : header.height
            width: tabs.width
            height: tabs.height - y - (friendBar.visible ? friendBar.height : 0)

            Items.ProfilePanelProfilePage { objectName: "pageProfile"; width: pages.width; height: pages.height }
            Items.ProfilePanelAvatarsPage { objectName: "pageAvatars"; width: pages.width; height: pages.height }
            Items.ProfilePanelCoversPage { objectName: "pageCovers"; width: pages.width; height: pages.height }
            Items.ProfilePanelEmotesPage { objectName: "pageEmotes"; width: pages.width; height: pages.height }
            Items.ProfilePanelReactionsPage { objectName: "pageReactions"; width: pages.width; height: pages.height }
        }
        TabBar {
            id: bar
            visible: panel.isMe
            x: (panel.width - width) / 2
            y: 520
            width: Math.min(1000, panel.width - 2 * Theme.margin)
            height: 160
            radius: 44

            TabButton { icon: "card"; LocalizedText { type: "PROFILE_POPUP_PROFILE" } }
            PageTab { icon: "animal"; LocalizedText { type: "PROFILE_POPUP_AVATARS" } }
            PageTab { icon: "cover"; LocalizedText { type: "PROFILE_POPUP_COVERS" } }
            PageTab { icon: "smile"; LocalizedText { type: "PROFILE_POPUP_EMOTES" } }
            PageTab { icon: "heart"; LocalizedText { type: "PROFILE_POPUP_REACTIONS" } }
        }
    }
    Items.MiniProfileLayout {
        objectName: "miniProfile"
        visible: panel.isMe
        x: bar.x
        y: 196
        width: bar.width
    }
    PageHeader {
        id: header
        titleLabel.objectName: "txtHeader"
        subtitleLabel.objectName: "txtShareId"

        IconButton { objectName: "btnOpenMatchHistory"; visible: panel.isMe; x: parent.width - 136; y: 20; width: 112; height: 120; icon: "clock" }
        IconButton { objectName: "btnReport"; visible: !panel.isMe; x: parent.width - 136; y: 20; width: 112; height: 120; icon: "flag" }
    }

    // ---- The buttons of another player's profile
    Item {
        id: friendBar
        objectName: "goFriendContainer"
        visible: false
        y: panel.height - height
        width: panel.width
        height: 220

        IgnoreSafeArea {
            width: parent.width
            height: parent.height
            changeTop: false
            Rectangle { anchors.fill: parent; color: Theme.night }
            Rectangle { width: parent.width; height: 4; color: Theme.felt }
        }
        Item {
            x: bar.x
            y: 40
            width: bar.width
            height: 144

            TileButton { objectName: "btnSendMessage"; width: parent.width - 176; height: parent.height; face: Theme.sky; icon: "chat"; LocalizedText { type: "FRIEND_PROFILE_POPUP_SEND_MESSAGE" } }
            IconButton { objectName: "btnRemoveFriend"; x: parent.width - width; width: 148; height: parent.height; icon: "unfriend"; iconSize: 72 }
            TileButton { objectName: "btnAddFriend"; width: parent.width; height: parent.height; face: Theme.sky; icon: "plus"; LocalizedText { type: "FRIEND_PROFILE_POPUP_ADD_FRIEND" } }
            TileButton { objectName: "btnAcceptFriendRequest"; width: parent.width; height: parent.height; face: Theme.right; icon: "check"; LocalizedText { type: "ACCEPT" } }
            SentMark { objectName: "lblFriendReqSent"; width: parent.width; height: parent.height; type: "FRIEND_PROFILE_POPUP_ADD_FRIEND_SENT" }
        }
    }
}
