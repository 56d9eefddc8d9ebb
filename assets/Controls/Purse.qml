import QtQuick
import Brainwisp

// A balance of the header: icon, amount and, if it can be bought, a yellow plus.
Touchable {
    property alias text: label.text
    property alias label: label
    property alias icon: icon
    property alias buyButton: buyButton

    id: purse
    width: 232
    height: 70

    Rectangle {
        x: 34
        y: 3
        width: purse.width - x
        height: 64
        radius: Theme.corner(32)
        color: Theme.night
        border { width: 3; color: Theme.felt }
    }
    Icon {
        id: icon
        width: 70
    }
    // While the amount counts up or down, it is 1.35 times as large. The plus button fades out for it; without a plus there is always room.
    PlainText {
        readonly property real room: purse.width - 76

        id: label
        x: buyButton.visible ? 74 : 70 + (room - width) / 2
        width: buyButton.visible ? purse.width - 140 : room / 1.35
        height: purse.height
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 38
        smallest: 30
        transformOrigin: buyButton.visible ? Item.Left : Item.Center
    }
    Touchable {
        id: buyButton
        x: purse.width - 54
        y: 13
        width: 44
        height: 44
        opacity: label.scale > 1 ? 0 : 1

        Behavior on opacity { NumberAnimation { duration: 100 } }

        Rectangle {
            anchors.fill: parent
            radius: Theme.corner(22)
            color: buyButton.pressed ? Theme.rim(Theme.you) : Theme.you
        }
        Icon {
            anchors.centerIn: parent
            width: 32
            name: "plus"
            tint: Theme.ink
        }
    }
}
