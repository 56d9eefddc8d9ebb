import QtQuick
import Brainwisp
import "." as Items

OpponentProfileLayout {
    id: card
    height: 212

    Tile {
        anchors.fill: parent
        face: Theme.blue
        radius: 48
        lip: 14

        Items.AvatarView { objectName: "avtProfile"; x: 42; y: 20; width: 152 }
        PlainText { objectName: "txtOpponentNames"; x: 236; y: 30; width: parent.width - 284; height: 66; font.pixelSize: 42 }
        Icon { x: 254; y: 121; width: 48; name: "trophy" }
        PlainText { objectName: "txtTrophy"; x: 312; y: 112; width: 120; height: 66; font.pixelSize: 40 }
        Icon { objectName: "imgSearch"; anchors { right: parent.right; rightMargin: 48 } y: 106; width: 72; name: "search"; tint: Theme.ice }
        Icon { objectName: "imgCheck"; anchors { right: parent.right; rightMargin: 48 } y: 106; width: 72; name: "check"; tint: Theme.right }
    }
}
