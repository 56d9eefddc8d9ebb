import QtQuick
import Brainwisp
import "." as Items

ListItem {
    component Action: TileButton { y: 22; height: 116; radius: 32; visible: false }
    property string status
    property bool isRequest: false

    id: row
    width: parent ? parent.width : 0
    height: 172

    Touchable {
        id: button
        objectName: "btnListItem"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            face: row.isRequest ? Theme.blue : Theme.felt
            radius: 44
            lip: 10
            sunk: button.dip

            Items.AvatarView {
                objectName: "imgAvatar"
                x: 22
                y: 16
                width: 124
                dot: row.status === "online" ? Theme.right : row.status === "ingame" ? Theme.you : "transparent"
            }
            Column {
                x: 170
                width: actions.x - x - 16
                anchors.verticalCenter: parent.verticalCenter

                PlainText { objectName: "txtNickname"; width: parent.width; height: 56; font.pixelSize: 42; smallest: 36 }
                PlainText { objectName: "txtInfo"; width: parent.width; height: 44; visible: text !== ""; running: true; font.pixelSize: 36; color: Theme.ice }
            }
            Row {
                id: actions
                x: parent.width - width - 22
                y: -1
                spacing: 16

                Row {
                    objectName: "coins"
                    y: 50
                    spacing: 12
                    Icon { anchors.verticalCenter: parent.verticalCenter; width: 56; name: "coin" }
                    PlainText { objectName: "txtCoinsCount"; height: 60; font.pixelSize: 42 }
                }
                Action { objectName: "btnMessage"; width: 200; face: Theme.sky; LocalizedText { type: "FRIENDS_PANEL_FRIEND_ITEM_MESSAGE" } }
                Action { objectName: "btnDuel"; width: 220; face: Theme.violet; LocalizedText { type: "FRIENDS_PANEL_FRIEND_ITEM_DUEL" } }
                SentMark { objectName: "golDuelSent"; y: 22; width: 220; height: 116; visible: false }
                Action { objectName: "btnDecline"; width: 132; face: Theme.wrong; icon: "close" }
                Action { objectName: "btnAccept"; width: 132; face: Theme.right; icon: "check" }
            }
        }
    }
}
