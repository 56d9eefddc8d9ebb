import QtQuick
import Brainwisp

// A short text on a plate with round ends, and an icon before it if `icon` names one. Code may set the plate's colour.
Rectangle {
    property alias text: label.text
    property alias label: label
    property alias icon: icon.name
    property alias picture: icon            // for code that sets the icon
    property alias iconTint: icon.tint
    readonly property real iconRoom: icon.visible ? icon.width + 12 : 0

    id: chip
    width: Math.ceil(label.implicitWidth) + iconRoom + 44
    height: label.font.pixelSize + 28
    radius: Theme.corner(height / 2)
    color: Theme.night

    Icon {
        id: icon
        x: 22
        anchors.verticalCenter: parent.verticalCenter
        visible: implicitWidth > 0
        width: label.font.pixelSize * 1.1
    }
    PlainText {
        id: label
        x: 22 + chip.iconRoom
        width: chip.width - x - 22
        height: chip.height
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.small
        color: Theme.on(chip.color)
    }
}
