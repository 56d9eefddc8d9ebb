import QtQuick
import Brainwisp

// A button of a TabBar. Its text is dark while the bar's mark lies under it. Buttons with icons need a higher bar.
Touchable {
    property alias icon: icon.name
    property alias text: label.text
    property alias label: label
    readonly property bool isCurrent: Math.abs(parent.parent.markX - x) < width / 2

    width: parent.width / parent.children.length
    height: parent.height

    Icon { id: icon; x: (parent.width - width) / 2; y: 14; width: 64; tint: label.color }
    PlainText {
        id: label
        anchors { fill: parent; leftMargin: icon.name ? 6 : 16; rightMargin: anchors.leftMargin; topMargin: icon.name ? 76 : 0 }
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: icon.name ? 34 : Theme.label
        smallest: icon.name ? 28 : 36
        color: parent.isCurrent ? Theme.ink : Theme.ice
    }
}
