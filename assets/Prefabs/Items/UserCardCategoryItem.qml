import QtQuick
import Brainwisp

UserCardCategoryItem {
    id: item
    height: 168

    Touchable { objectName: "btnItem"; anchors.fill: parent }
    Tile {
        id: tile
        objectName: "imgBackground"
        anchors.fill: parent
        radius: 28
        lip: 8

        Icon { objectName: "imgIcon"; x: (parent.width - width) / 2; y: 14; width: 76 }
        PlainText {
            objectName: "txtTitle"
            x: 10
            y: 92
            width: parent.width - 20
            height: 60
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 38
            smallest: 26
            color: Theme.on(tile.face)
        }
    }
}
