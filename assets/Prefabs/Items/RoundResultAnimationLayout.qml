import QtQuick
import Brainwisp

RoundResultAnimationLayout {
    fillsParent: true

    Rectangle { objectName: "cgOverlay"; anchors.fill: parent; opacity: 0; color: "black" }
    Tile {
        objectName: "rtContent"
        x: 1500
        y: (parent.height - height) / 2
        width: parent.width
        height: 360
        radius: 0

        PlainText {
            objectName: "txtDesc"
            x: Theme.margin
            y: 48
            width: parent.width - 2 * x
            height: 100
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 78
            smallest: 52
        }
        Rectangle {
            x: (parent.width - width) / 2
            y: 176
            width: 480
            height: 124
            radius: 48
            color: Theme.night

            PlainText { objectName: "txtScore"; anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 78 }
        }
    }
}
