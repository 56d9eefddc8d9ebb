import QtQuick
import Brainwisp

// A button of a TabBar. Its text stands out while the mark lies under it.
Touchable {
    property alias text: label.text
    property alias label: label
    readonly property bool isCurrent: Math.abs(parent.parent.markX - x) < width / 2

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
