import QtQuick
import Brainwisp

// Replaces a button whose request has been sent. It is flat, because it can't be pressed.
Rectangle {
    property alias type: said.type

    width: 226
    height: 120
    radius: Theme.corner(34)
    color: Theme.night

    Row {
        anchors.centerIn: parent
        spacing: 10

        Icon { anchors.verticalCenter: parent.verticalCenter; width: 44; name: "check"; tint: Theme.right }
        PlainText {
            anchors.verticalCenter: parent.verticalCenter
            font.pixelSize: 42
            LocalizedText { id: said; type: "REQUEST_SENT" }
        }
    }
}
