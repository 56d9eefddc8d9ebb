import QtQuick
import Brainwisp

Touchable {
    property alias text: label.text
    property alias label: label
    property bool isCurrent: false

    width: parent.width / parent.children.length
    height: parent.height

    PlainText {
        id: label
        anchors { fill: parent; leftMargin: 16; rightMargin: 16 }
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.label
        smallest: 36
        color: parent.isCurrent ? Theme.ink : Theme.ice
    }
}
