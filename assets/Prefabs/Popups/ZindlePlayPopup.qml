import QtQuick
import Brainwisp
import "../Items" as Items

ZindlePlayPopup {
    // The button for one way into a duel: a large tile with a picture and two lines
    component Way: Touchable {
        property alias face: tile.face
        property alias icon: icon.name
        property alias line1: line1
        property alias line2: line2

        id: way
        width: (parent.width - 32) / 2
        height: 620

        Tile {
            id: tile
            anchors.fill: parent
            radius: 56
            lip: 16
            inlay: "#73FFFFFF"
            sunk: way.dip

            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 56
                width: 300
                height: 300
                radius: 150
                color: Theme.rim(tile.face)
                Icon { id: icon; anchors.centerIn: parent; width: 176; tint: Theme.textOn(tile.rim) }
            }
            PlainText { id: line1; x: 32; y: 388; width: parent.width - 64; height: 72; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 56; smallest: 38; color: Theme.textOn(tile.face) }
            PlainText { id: line2; x: 32; y: 458; width: parent.width - 64; height: 100; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 84; smallest: 50; color: Theme.textOn(tile.face) }
        }
    }

    id: popup
    fillsParent: true

    SheetFrame {
        sheetHeight: 960

        Item {
            anchors.fill: parent

            PlainText {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 54
                width: Math.min(implicitWidth, popup.width - 400)
                height: 92
                font.pixelSize: Theme.title
                smallest: 46
                LocalizedText { type: "HISTORY_PANEL_ZINDLE_MODE_TITLE" }
            }
            Item {
                x: (parent.width - width) / 2
                y: 216
                width: Math.min(1000, popup.width - 2 * Theme.margin)
                height: 620

                Way {
                    objectName: "btnSwipe"
                    face: Theme.violet
                    icon: "social"
                    line1.objectName: "txtBtnSwipe1"
                    line2.objectName: "txtBtnSwipe2"
                    Finger { objectName: "swipeButtonSoftTutorialAnimator"; x: parent.width - 150; y: 520; visible: false }
                }
                Way {
                    objectName: "btnRandom"
                    x: parent.width - width
                    face: Theme.you
                    icon: "versus"
                    line1.objectName: "txtBtnRandom1"
                    line2.objectName: "txtBtnRandom2"
                    Finger { objectName: "randomButtonSoftTutorialAnimator"; x: parent.width - 150; y: 520; visible: false }
                }
            }
        }
    }
    Items.SheetHeader {}
}
