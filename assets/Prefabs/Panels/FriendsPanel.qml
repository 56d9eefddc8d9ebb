import QtQuick
import Brainwisp

FriendsPanel {
    id: panel
    fillsParent: true

    PageGround {}
    ScrollArea {
        id: srFriends
        objectName: "srFriends"
        anchors.fill: parent
        clip: false

        RecyclerView {
            objectName: "rtFriendsContent"
            marginLeft: Math.max(Theme.margin, (panel.width - 1000) / 2)
            marginRight: Math.max(Theme.margin, (panel.width - 1000) / 2)
            marginTop: header.openHeight + 36
            marginBottom: 80
            spacing: 24
        }
    }
    ShrinkingHeader {
        id: header
        page: srFriends
        LocalizedText { type: "SOCIAL_PAGE_FRIENDS_TAB"; target: "title" }

        IconButton { objectName: "btnOpenMatchHistoryTop"; x: parent.width - 268; y: 20; width: 112; height: 120; icon: "clock" }
        IconButton { objectName: "btnAddFriend"; x: parent.width - 136; y: 20; width: 112; height: 120; icon: "plus" }
    }
    Column {
        objectName: "mNoFriendTitle"
        x: (panel.width - width) / 2
        y: 620
        width: Math.min(860, panel.width - 2 * Theme.margin)
        spacing: 32
        visible: false

        Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 200; name: "social"; tint: Theme.seam }
        PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.title; LocalizedText { type: "FRIENDS_PANEL_NO_FRIEND_TITLE" } }
        PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; wrapMode: Text.Wrap; running: true; color: Theme.ice; LocalizedText { type: "FRIENDS_PANEL_NO_FRIEND_SUBTITLE" } }
        TileButton { objectName: "btnNoFriendsAddFriend"; width: parent.width; size: TileButton.L; icon: "plus"; LocalizedText { type: "SOCIAL_PAGE_ADD_FRIENDS_BUTTON" } }
        TileButton { objectName: "btnOpenMatchHistory"; width: parent.width; face: Theme.blue; icon: "clock"; LocalizedText { type: "MY_PROFILE_PANEL_MATCH_HISTORY" } }
    }
}
