import QtQuick
import Brainwisp

// A remaining time in small digits.
Rectangle {
    property alias text: label.text
    property alias label: label

    width: label.implicitWidth + 28
    height: 42
    radius: Theme.corner(21)
    color: Theme.night
    border { width: 3; color: Theme.felt }

    PlainText {
        id: label
        anchors.centerIn: parent
        font.pixelSize: Theme.count
        color: Theme.ice
    }
}
