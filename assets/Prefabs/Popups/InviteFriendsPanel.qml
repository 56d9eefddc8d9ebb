import QtQuick
import Brainwisp

InviteFriendsPanel {
    id: popup
    fillsParent: true

    PopupFrame {
        gives: true
        boxHeight: Math.min(1480, popup.height - 160)
        titleLabel { objectName: "txtTitle"; data: LocalizedText { type: "GAME_SCENE_INVITE_FRIENDS_INVITE_FRIENDS_INFO" } }

        ScrollArea {
            x: 50
            y: 190
            width: parent.width - 100
            height: parent.height - 510 - y
            RecyclerView { objectName: "srFriends"; spacing: 20 }
        }
        Column {
            objectName: "mNoAnyFriendsContainer"
            x: 80
            y: 240
            width: parent.width - 160
            spacing: 32

            Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 200; name: "social"; tint: Theme.seam }
            PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; wrapMode: Text.Wrap; font.pixelSize: Theme.head; LocalizedText { type: "GAME_SCENE_INVITE_FRIENDS_NOBODY_LEFT" } }
        }
        Rectangle {
            x: 50
            y: parent.height - 470
            width: parent.width - 100 - 260
            height: 132
            radius: 36
            color: Theme.night
            PlainText { objectName: "txtAccessKey"; anchors { fill: parent; margins: 20 } horizontalAlignment: Text.AlignHCenter; smallest: 30 }
        }
        TileButton {
            objectName: "btnShare"
            x: parent.width - 50 - width
            y: parent.height - 474
            width: 240
            face: Theme.sky
            icon: "share"
            LocalizedText { type: "GAME_SCENE_INVITE_FRIENDS_PANEL_SHARE_BUTTON" }
        }
        TileButton { objectName: "btnSendInvite"; x: 50; y: parent.height - 250; width: parent.width - 100; size: TileButton.L; LocalizedText { type: "GAME_SCENE_INVITE_FRIENDS_INVITE_FRIENDS_SEND" } }
        TileButton { objectName: "btnAddFriends"; x: 50; y: parent.height - 250; width: parent.width - 100; size: TileButton.L; icon: "plus"; LocalizedText { type: "SOCIAL_PAGE_ADD_FRIENDS_BUTTON" } }
    }
}
