import QtQuick
import Brainwisp

// A category on a player's card. A high item has the name below the picture, a flat one beside it.
UserCardCategoryItem {
    readonly property bool isHigh: height > 120

    id: item
    height: 168

    Touchable { objectName: "btnItem"; anchors.fill: parent }
    Tile {
        id: tile
        objectName: "imgBackground"
        anchors.fill: parent
        radius: 28
        lip: 8

        Icon { objectName: "imgIcon"; x: item.isHigh ? (parent.width - width) / 2 : 16; y: item.isHigh ? 14 : 18; width: item.isHigh ? 76 : 52 }
        PlainText {
            objectName: "txtTitle"
            x: item.isHigh ? 10 : 76
            y: item.isHigh ? 92 : 0
            width: parent.width - x - 10
            height: item.isHigh ? 60 : parent.height
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 38
            smallest: 26
            color: Theme.on(tile.face)
        }
    }
}
