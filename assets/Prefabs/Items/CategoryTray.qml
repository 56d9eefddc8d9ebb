import QtQuick
import Brainwisp
import "." as Items

// The categories on a player's card.
Item {
    readonly property bool isEmpty: row.width <= 0

    id: tray
    height: 200

    Rectangle {
        anchors.fill: parent
        visible: !tray.isEmpty
        radius: 40
        color: Theme.night
    }
    Row {
        id: row
        x: 16
        y: 16
        spacing: 14

        Repeater {
            model: 3
            Items.UserCardCategoryItem { objectName: "categoryItems"; width: (tray.width - 60) / 3; height: tray.height - 32 }
        }
    }
}
