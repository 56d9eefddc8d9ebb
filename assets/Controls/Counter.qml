import QtQuick
import Brainwisp

// A player's round avatar: a figure on a coloured field, inside a thick ring. Set `width` to its final size instead of scaling it.
Item {
    property color ring: Theme.chalk            // yellow for the player at this device
    property alias field: field
    property alias figure: figure
    property real figureSize: 0.64              // part of the width; 0.86 for a photo, which fills the field
    property color dot: "transparent"           // the colour of a dot that shows whether the player is online or in a match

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
