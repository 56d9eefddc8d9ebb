import QtQuick
import Brainwisp
import "." as Items

ChatSessionItemLayout {
    id: row
    width: 1000
    height: 156

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            lip: 8
            sunk: button.dip

            Items.AvatarView {
                objectName: "avatarView"
                x: 22
                y: 16
                width: 108
                dot: online.visible ? Theme.right : "transparent"
            }
            Item { id: online; objectName: "onlineDot" }
            PlainText {
                objectName: "txtUsername"
                x: 154
                y: 18
                width: time.x - x - 20
                height: 56
                font.pixelSize: Theme.body
            }
            PlainText {
                id: time
                objectName: "txtLastMessageTime"
                x: parent.width - width - 32
                y: 18
                width: implicitWidth
                height: 56
                running: true
                font.pixelSize: Theme.count
                color: Theme.ice
            }
            PlainText {
                objectName: "txtLastMessage"
                x: 154
                y: 76
                width: parent.width - x - 92
                height: 50
                maximumLineCount: 1
                running: !badge.visible
                font.pixelSize: Theme.small
                color: badge.visible ? Theme.chalk : Theme.ice
            }
            Icon { objectName: "imgLastMessageEmoji"; x: 154; y: 74; width: 54 }
            Rectangle {
                id: badge
                objectName: "goNewBadge"
                x: parent.width - width - 32
                y: 84
                width: 34
                height: 34
                radius: 17
                color: Theme.wrong
                border { width: 4; color: Theme.chalk }
            }
        }
    }
}
