import QtQuick
import Brainwisp
import "../Items" as Items

OpponentSearchPanel {
    readonly property color first: "#0296EC"
    readonly property color second: "#0836E0"
    readonly property real room: Math.min(1000, width - 2 * Theme.margin)
    property bool isCrowded: false              // more rivals than one column holds

    id: panel
    fillsParent: true

    // The background looks like a stall at a fair: an awning with a hem of arcs, and the counter below
    IgnoreSafeArea {
        width: panel.width
        height: panel.height

        TablePattern { anchors.fill: parent; ground: panel.first; track: "#17A0F1" }
        Repeater {
            model: Math.ceil(panel.width / 216) + 1
            Item {
                x: 216 * index - 108
                y: awning.height - 64
                Rectangle { y: 14; width: 216; height: 128; radius: 64; color: "#041E86" }
                Rectangle { width: 216; height: 128; radius: 64; color: panel.second }
            }
        }
        TablePattern { id: awning; width: parent.width; height: 520 + (parent.height - panel.height) / 2; ground: panel.second; track: "#1243E4" }
    }
    PlainText { objectName: "txtTitle"; x: 40; y: 34; width: parent.width - 80; height: 120; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 84; smallest: 52 }
    Items.OpponentProfileLayout { objectName: "myProfileLayout"; x: (panel.width - width) / 2; y: 178; width: panel.room }

    Rectangle {
        x: grid.x - 16
        y: 640
        width: grid.width + 32
        height: grid.height + 32
        radius: 64
        color: Theme.night
    }
    Grid {
        id: grid
        x: (panel.width - panel.room) / 2
        y: 656
        columns: panel.isCrowded ? 2 : 1
        spacing: panel.isCrowded ? 20 : 26

        Repeater {
            model: 9
            Items.OpponentProfileLayout {
                objectName: "mPlayerProfileLayouts"
                width: panel.isCrowded ? (panel.room - 20) / 2 : panel.room
                isSmall: panel.isCrowded
            }
        }
    }
    Item {
        x: (panel.width - width) / 2
        y: 406
        width: 228
        height: 228
        Icon { anchors.fill: parent; name: "VersusBurst" }
        PlainText { width: parent.width; height: 220; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 84; text: "VS" }
    }
    TileButton {
        objectName: "btnCancel"
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 78 }
        width: 540
        height: 148
        face: panel.second
        icon: "close"
        LocalizedText { type: "GAME_SCENE_OPPONENT_SEARCH_CANCEL_BUTTON" }
    }
}
