import QtQuick
import Brainwisp

CategorySelectionButtonLayout {
    id: layout
    width: parent.cellWidth
    height: 262

    Touchable {
        id: button
        objectName: "btnCategory"
        anchors.fill: parent

        Rectangle {
            objectName: "selectionOutline"
            anchors { fill: parent; margins: -10 }
            radius: 50
            color: "transparent"
            border { width: 8; color: Theme.you }
        }
        Tile {
            id: tile
            objectName: "imgButtonBackground"
            anchors.fill: parent
            face: Theme.table
            radius: 40
            sunk: button.dip

            Picture { objectName: "imgCategoryIcon"; anchors.horizontalCenter: parent.horizontalCenter; y: 26; width: 104; height: 104; keepAspect: true }
            PlainText {
                objectName: "txtCategoryButton"
                x: 10
                y: 138
                width: parent.width - 20
                height: 96
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideNone
                wrapMode: Text.WordWrap
                maximumLineCount: 2
                lineHeight: 0.95
                font.pixelSize: 36
                smallest: 26
                color: Theme.on(tile.face)
            }
        }
    }
}
