import QtQuick
import Brainwisp

// A player's round figure: a thick ring, in it a field in the figure's own colour. Give it the size at which it shows.
Item {
    property color ring: Theme.chalk            // yellow for the player himself
    property alias field: field
    property alias figure: figure
    property real figureSize: 0.64              // a photo fills the field: 0.86
    property color dot: "transparent"           // online, or in a match

    id: counter
    width: 108
    height: width * 1.06

    Rectangle {
        y: counter.width * 0.06
        width: counter.width
        height: width
        radius: Theme.corner(width / 2)
        color: Qt.darker(counter.ring, 1.45)
    }
    Rectangle {
        width: counter.width
        height: width
        radius: Theme.corner(width / 2)
        color: counter.ring

        Rectangle {
            id: field
            anchors.centerIn: parent
            width: Theme.disc(parent.width * 0.86)
            height: width
            radius: Theme.corner(width / 2)
            color: Theme.sky
        }
        Icon {
            id: figure
            anchors.centerIn: parent
            width: parent.width * counter.figureSize
        }
    }
    Rectangle {
        visible: counter.dot.a > 0
        x: counter.width - width * 0.9
        y: x
        width: Theme.disc(counter.width * 0.3)
        height: width
        radius: Theme.corner(width / 2)
        color: counter.dot
        border { width: counter.width * 0.05; color: Theme.night }
    }
}
