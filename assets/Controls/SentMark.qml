import QtQuick
import Brainwisp

// Stands in the place of a button that has done its work: flat, so nothing to press.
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
