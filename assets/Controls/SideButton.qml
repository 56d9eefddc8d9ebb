import QtQuick
import Brainwisp

// A button at the side of the home page: a picture, its name below, and between them a plate, which may show a time or a progress.
Touchable {
    property alias text: label.text
    property alias icon: icon.name
    property alias tile: tile
    property alias plate: plate
    property alias plateLabel: plateLabel
    property alias progress: progress
    property alias badge: badge

    id: button
    width: 148
    height: 176

    Tile {
        id: tile
        width: parent.width
        height: 128
        face: Theme.blue
        lip: 8
        sunk: button.dip

        Icon {
            id: icon
            x: (parent.width - width) / 2
            y: plate.visible ? 12 : 7
            width: plate.visible ? 74 : 94
        }
    }
    Rectangle {
        id: plate
        y: 96
        width: parent.width
        height: 42
        radius: Theme.corner(21)
        color: Theme.night
        border { width: 3; color: Theme.felt }

        Rectangle {
            property real value: 0

            id: progress
            x: 3
            y: 3
            width: height + (parent.width - 6 - height) * Math.max(0, Math.min(1, value))
            height: parent.height - 6
            radius: Theme.corner(height / 2)
            color: Theme.blue
            visible: value > 0
        }
        PlainText {
            id: plateLabel
            x: 5
            width: parent.width - 10
            height: parent.height
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.count
            smallest: 24
        }
    }
    PlainText {
        id: label
        x: -12
        y: 136
        width: parent.width + 24
        height: 38
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 34
    }
    Item {
        y: -2
        width: parent.width
        height: 120
        Badge { id: badge; visible: false }
    }
}
