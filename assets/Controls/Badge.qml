import QtQuick
import Brainwisp

// A small number or sign that sticks out of its parent's upper right corner.
Rectangle {
    property alias text: label.text
    property alias label: label

    x: parent.width + 14 - width
    y: -14
    width: Math.max(52, label.implicitWidth + 28)
    height: 52
    radius: Theme.corner(26)
    color: Theme.wrong
    border { width: 5; color: Theme.chalk }

    PlainText {
        id: label
        anchors.centerIn: parent
        font.pixelSize: Theme.count
        color: Theme.on(parent.color)
    }
}
