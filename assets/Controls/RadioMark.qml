import QtQuick
import Brainwisp

// The round mark of a choice. Code shows and hides its dot.
Rectangle {
    property alias dot: dot

    width: 64
    height: 64
    radius: Theme.corner(32)
    color: Theme.paper
    border { width: 5; color: dot.visible ? Theme.blue : Theme.paperRim }

    Rectangle {
        id: dot
        anchors.centerIn: parent
        width: 36
        height: 36
        radius: Theme.corner(18)
        color: Theme.blue
    }
}
