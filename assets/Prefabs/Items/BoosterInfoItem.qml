import QtQuick
import Brainwisp

BoosterInfoItemLayout {
    id: item
    width: parent ? parent.width : 0
    height: Math.max(212, texts.height + 66)

    Tile {
        anchors.fill: parent
        radius: 44
        lip: 12

        Rectangle {
            id: plate
            x: 26
            anchors.verticalCenter: parent.verticalCenter
            width: 148
            height: 148
            radius: 40
            color: Theme.night

            Picture { objectName: "imgBooster"; anchors.centerIn: parent; width: 108; height: 108; keepAspect: true }
            Badge { objectName: "imgDot"; text: "!" }
        }
        Column {
            id: texts
            x: 204
            width: parent.width - x - 32
            anchors.verticalCenter: parent.verticalCenter
            spacing: 6

            Row {
                spacing: 14
                PlainText { id: title; objectName: "txtTitle" }
                PlainText {
                    objectName: "txtBoosterType"
                    anchors.baseline: title.baseline
                    width: Math.min(implicitWidth, texts.width - title.width - 14)
                    font.pixelSize: 34
                    color: Theme.ice
                }
            }
            PlainText {
                objectName: "txtDesc"
                width: parent.width
                running: true
                wrapMode: Text.Wrap
                elide: Text.ElideNone
                font.pixelSize: 36
                lineHeight: 1.1
                color: Theme.ice
            }
        }
    }
}
