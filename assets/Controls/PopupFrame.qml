import QtQuick
import Brainwisp

// The frame of all popups: the dimmed page, the box with its title, and the close button. Its children lie on the box.
// The box is light; with `gives`, for rewards and offers, it is dark.
Item {
    default property alias content: body.data
    property alias behind: back.data        // items behind the box, placed from the box's upper left corner
    property bool gives: false
    property real boxWidth: Math.min(900, width - 80)
    property real boxHeight: 900
    property alias title: title.text
    property alias titleLabel: title
    property alias closeButton: closeButton
    property alias overlay: overlay
    property alias container: container
    readonly property int overhang: 40      // space for what sticks out of the box: while the popup fades, it is drawn as one picture
    property int headroom: overhang         // such space above the box
    readonly property int spray: gives ? 100 : 0        // more such space on all sides, for flying coins and confetti

    id: popup
    anchors.fill: parent

    IgnoreSafeArea {
        width: popup.width
        height: popup.height

        Rectangle {
            id: overlay
            objectName: "Overlay"
            anchors.fill: parent
            color: Theme.dim
        }
    }
    Item {
        id: container
        objectName: "PopupContainer"
        x: (popup.width - width) / 2
        y: (popup.height - height) / 2
        width: popup.boxWidth + 2 * popup.overhang
        height: popup.boxHeight + popup.headroom + popup.overhang

        Item {
            anchors { fill: parent; margins: -popup.spray }
            layer { enabled: container.opacity > 0 && container.opacity < 1; smooth: true }

            Item {
                id: back
                x: body.x
                y: body.y
            }
            Tile {
                id: body
                anchors { fill: parent; margins: popup.spray + popup.overhang; topMargin: popup.spray + popup.headroom }
                face: popup.gives ? Theme.felt : Theme.paper
                radius: 56
                lip: 16
                inlay: popup.gives ? Theme.seam : Theme.paperRim

                PlainText {
                    id: title
                    y: 64
                    x: 90
                    width: parent.width - 180
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Theme.title
                    smallest: 46
                    color: popup.gives ? Theme.chalk : Theme.ink
                }
            }
            IconButton {
                id: closeButton
                objectName: "btnClose"
                x: body.x + body.width - width + 24
                y: body.y - 30
                width: 108
                height: 116
                icon: "close"
                iconSize: 52
            }
        }
    }
}
