import QtQuick
import Brainwisp

// The frame of all sheets, the popups that come up from the lower edge: the dimmed page, and a box over the whole width.
// Its children lie on the box.
Item {
    default property alias content: content.data
    property real sheetHeight: 1500
    property alias closeButton: closeButton

    id: sheet
    anchors.fill: parent

    IgnoreSafeArea {
        width: sheet.width
        height: sheet.height

        Rectangle { objectName: "Overlay"; anchors.fill: parent; color: Theme.dim }
    }
    Item {
        objectName: "rtBottom"
        width: sheet.width
        height: sheet.height

        Item {
            objectName: "PopupContainer"
            y: parent.height - height
            width: parent.width
            height: Math.min(sheet.sheetHeight, parent.height - 40)

            Rectangle {
                width: parent.width
                height: parent.height + 300         // reaches under the phone's gesture bar
                radius: Theme.corner(64)
                color: Theme.felt
            }
            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 20
                width: 96
                height: 10
                radius: 5
                color: Theme.seam
            }
            Item { id: content; anchors.fill: parent }
            IconButton {
                id: closeButton
                objectName: "btnClose"
                x: Math.max(24, (sheet.width - 1032) / 2)
                y: 42
                width: 112
                height: 120
                icon: "back"
            }
        }
    }
}
