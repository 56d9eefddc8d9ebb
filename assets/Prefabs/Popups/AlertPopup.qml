import QtQuick
import Brainwisp

AlertPopup {
    id: alert
    fillsParent: true

    PopupFrame {
        id: frame
        gives: shapes.visible
        boxHeight: Math.max(620, message.implicitHeight + 400)

        PlainText {
            id: message
            objectName: "txtMessage"
            x: (parent.width - width) / 2
            y: 60
            width: parent.width - 160
            height: parent.height - 300
            running: true
            wrapMode: Text.Wrap
            elide: Text.ElideNone
            lineHeight: 1.1
            font.pixelSize: 48
            horizontalAlignment: Text.AlignHCenter
            color: Theme.ink
        }

        // ---- The currency alert
        Item {
            id: shapes
            objectName: "shapesContainer"
            visible: false
            anchors.horizontalCenter: parent.horizontalCenter
            y: 20
            width: 820
            height: 420

            Repeater {
                model: [
                    { x: 60, y: 110, size: 78, turn: -12, face: Theme.you },
                    { x: 184, y: 20, size: 48, turn: 18, face: Theme.sky },
                    { x: 34, y: 290, size: 54, turn: 8, face: Theme.right },
                    { x: 612, y: 14, size: 54, turn: -16, face: Theme.you },
                    { x: 704, y: 92, size: 68, turn: 12, face: Theme.sky },
                    { x: 752, y: 296, size: 60, turn: -8, face: Theme.violet }]
                Tile { x: modelData.x; y: modelData.y; width: modelData.size; height: modelData.size; rotation: modelData.turn; radius: 16; lip: 8; face: modelData.face }
            }
        }
        Rectangle {
            objectName: "currencyBg"
            visible: false
            anchors.horizontalCenter: parent.horizontalCenter
            y: 60
            width: 372
            height: 372
            radius: 186
            color: Theme.night
            border { width: 14; color: Theme.seam }

            Icon { objectName: "currencyCoin"; anchors.centerIn: parent; visible: false; width: 220; name: "coin" }
            Icon { objectName: "currencyGem"; anchors.centerIn: parent; visible: false; width: 220; name: "gem" }
            Icon { objectName: "currencyTicket"; anchors.centerIn: parent; visible: false; width: 220; name: "ticket" }
            Icon { objectName: "currencyEnergy"; anchors.centerIn: parent; visible: false; width: 220; name: "energy" }
        }
        Item {
            objectName: "headerContainer"
            visible: false
            x: 80
            y: 440
            width: parent.width - 160
            height: parent.height - 676

            PlainText {
                objectName: "txtHeader"
                anchors.fill: parent
                wrapMode: Text.Wrap
                font.pixelSize: 60
                smallest: 40
                horizontalAlignment: Text.AlignHCenter
            }
        }

        Row {
            x: 80
            y: parent.height - 66 - height
            width: parent.width - 160
            spacing: 28
            layoutDirection: Qt.RightToLeft

            TileButton {
                objectName: "btnPositive"
                label.objectName: "txtPositiveButton"
                size: shapes.visible ? TileButton.L : TileButton.M
                width: no.visible ? (parent.width - parent.spacing) / 2 : parent.width
                height: shapes.visible ? 176 : 144
            }
            TileButton {
                id: no
                objectName: "btnNegative"
                label.objectName: "txtNegativeButton"
                face: Theme.sky
                width: (parent.width - parent.spacing) / 2
                height: shapes.visible ? 176 : 144
            }
        }
    }
}
