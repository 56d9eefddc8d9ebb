import QtQuick
import Brainwisp

NotificationItemLayout {
    id: row
    width: 1000
    height: 236

    Tile {
        anchors.fill: parent
        face: Theme.felt
        radius: 48

        Icon { x: 36; y: 60; width: 100; name: "mail"; tint: Theme.you }
        PlainText { objectName: "txtTitle"; x: 170; y: 30; width: row.width - 470; height: 62; font.pixelSize: Theme.label }
        PlainText {
            objectName: "txtNotification"
            x: 170
            y: 96
            width: row.width - 470
            height: 106
            verticalAlignment: Text.AlignTop
            wrapMode: Text.Wrap
            maximumLineCount: 2
            running: true
            font.pixelSize: Theme.small
            color: Theme.ice
        }
        IconButton { objectName: "btnReject"; x: row.width - 276; y: 52; face: Theme.wrong; icon: "close" }
        IconButton { objectName: "btnAccept"; x: row.width - 146; y: 52; face: Theme.right; icon: "check" }
    }
}
