import QtQuick
import Brainwisp

// The reward of a step of the trophy road: its picture, which is this item's child, and its name and kind.
Item {
    default property alias picture: picture.data
    property alias plate: picture.color

    id: reward
    height: 220

    Rectangle {
        id: picture
        width: 220
        height: 220
        radius: Theme.corner(40)
        color: Theme.night
    }
    Rectangle {
        x: 242
        y: 22
        width: reward.width - x
        height: 176
        radius: Theme.corner(40)
        color: Theme.night

        Column {
            anchors.centerIn: parent
            width: parent.width - 32
            spacing: 8

            PlainText { objectName: "txtContent"; visible: text !== ""; width: parent.width; height: 60; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 46; smallest: 32 }
            PlainText { objectName: "txtDesc"; visible: text !== ""; width: parent.width; height: 46; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 36; smallest: 32; color: Theme.ice }
        }
    }
}
