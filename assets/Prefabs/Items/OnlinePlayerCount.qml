import QtQuick
import Brainwisp

OnlinePlayerCount {
    refreshRate: 4
    playerCountRangeByHours: [[0, 17, 34, 6], [18, 23, 49, 5]]      // about as many as there are simulated players awake on the local server

    width: line.width + 44
    height: 56

    Rectangle {
        anchors.fill: parent
        radius: Theme.corner(height / 2)
        color: Theme.night
        visible: count.text !== ""

        Row {
            id: line
            x: 22
            height: parent.height
            spacing: 10

            Rectangle { anchors.verticalCenter: parent.verticalCenter; width: 18; height: 18; radius: 9; color: Theme.right }
            PlainText { id: count; objectName: "playerCountText"; height: parent.height; font.pixelSize: 34 }
            PlainText { height: parent.height; running: true; font.pixelSize: 34; color: Theme.ice; LocalizedText { type: "FRIENDS_PANEL_FRIEND_ITEM_ONLINE_STATUS"; textCase: LocalizedText.TO_LOWER } }
        }
    }
}
