import QtQuick
import Brainwisp

// The frame around the chosen one of several tiles. Code shows it and sets its colour: green, with a clock, until the server has
// confirmed the choice; then yellow, with a tick.
Item {
    property color color: Theme.you

    id: mark
    anchors { fill: parent; margins: -10 }

    Rectangle {
        anchors.fill: parent
        radius: Theme.corner(58)
        color: "transparent"
        border { width: 10; color: mark.color }
    }
    Rectangle {
        x: parent.width - width
        y: -16
        width: 76
        height: 76
        radius: Theme.corner(38)
        color: mark.color
        border { width: 5; color: Theme.night }

        Icon { anchors.centerIn: parent; width: 46; name: Qt.colorEqual(mark.color, Theme.right) ? "clock" : "check"; tint: Theme.ink }
    }
}
