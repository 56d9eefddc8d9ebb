import QtQuick
import Brainwisp

MessagesPageController {
    id: page
    fillsParent: true

    ScrollArea {
        id: area
        readonly property real margin: Math.max(Theme.margin, (width - 1000) / 2)

        anchors { fill: parent; topMargin: 150 }

        RecyclerView {
            objectName: "rtChatSessions"
            spacing: 22
            marginTop: 6
            marginBottom: 40
            marginLeft: area.margin
            marginRight: area.margin
        }
    }
    Item {
        x: area.margin
        width: page.width - 2 * x
        height: 150

        PlainText {
            width: parent.width - 160
            height: parent.height
            font.pixelSize: Theme.head
            LocalizedText { type: "MESSAGES_PAGE_TITLE" }
        }
        IconButton {
            objectName: "btnFriendsInTopRight"
            x: parent.width - width
            y: 14
            width: 116
            height: 116
            icon: "social"
        }
    }
    Column {
        objectName: "mNoAnyMessagesContainer"
        anchors.centerIn: parent
        width: Math.min(900, parent.width - 80)
        spacing: 40
        visible: false

        Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 160; name: "chat"; tint: Theme.seam }
        PlainText {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            LocalizedText { type: "MESSAGE_PAGE_SUBTITLE" }
        }
        TileButton {
            objectName: "btnFriends"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 560
            icon: "social"
            LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_FRIENDS" }
        }
    }
}
