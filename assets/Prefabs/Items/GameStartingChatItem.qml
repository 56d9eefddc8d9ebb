import QtQuick
import Brainwisp

GameStartingChatItemLayout {
    readonly property real ring: Math.min(168, width - 572)     // the width of the countdown's ring, smaller where the text needs the room

    id: row
    width: 812
    height: 236

    Tile {
        anchors.fill: parent
        radius: 48
        lip: 14
        face: Theme.violet
        inlay: "#80FFFFFF"

        Icon { objectName: "imgCategoryIcon"; x: 40; y: 51; width: 120 }
        PlainText {
            objectName: "txtStartingTitle"
            x: 184
            y: 20
            width: row.width - row.ring - 254
            height: 182
            wrapMode: Text.Wrap
            font.pixelSize: Theme.body
            smallest: 32
        }
        Rectangle {
            visible: time.visible
            x: row.width - row.ring - 40
            y: (222 - height) / 2
            width: row.ring
            height: row.ring
            radius: row.ring / 2
            color: Theme.night
        }
        Icon { objectName: "rtProgressImage"; x: row.width - row.ring - 40; y: (222 - height) / 2; width: row.ring; name: "turner"; tint: Theme.you }
        PlainText { id: time; objectName: "txtTime"; x: row.width - row.ring - 40; y: 27; width: row.ring; height: 168; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.hero }
        PlainText {
            objectName: "txtGameStarted"
            x: 40
            y: 20
            width: row.width - 80
            height: 182
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.head
            LocalizedText { type: "LOBBY_PANEL_GAME_STARTED_INFO" }
        }
    }
}
