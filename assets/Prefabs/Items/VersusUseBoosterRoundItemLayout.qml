import QtQuick
import Brainwisp
import "." as Items

VersusUseBoosterRoundItemLayout {
    property real tilt: 0           // the card's angle in the hand of cards; the active card stands straight and higher

    id: round
    width: 316
    height: 500

    component Number: PlainText {
        y: 52
        width: 316
        height: 190
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 176
        smallest: 120
        color: Theme.ink
    }

    Item {
        y: round.isActiveRound ? -58 : 0
        width: round.width
        height: round.height
        rotation: round.isActiveRound ? 0 : round.tilt

        Behavior on y { NumberAnimation { duration: 150; easing.type: Easing.OutQuad } }
        Behavior on rotation { NumberAnimation { duration: 150; easing.type: Easing.OutQuad } }

        Item {
            objectName: "rtCard"
            width: round.width
            height: round.height

            Tile {
                anchors.fill: parent
                radius: 56
                lip: 16
                face: Theme.sunk
                rim: Theme.paperRim
                inlay: Theme.paperRim

                Number { objectName: "txtCount1" }
            }
            Item {
                objectName: "cgActiveRound"
                anchors.fill: parent

                Rectangle { anchors { fill: parent; margins: -14 } radius: 70; color: Theme.you }
                Tile {
                    anchors.fill: parent
                    radius: 56
                    lip: 16
                    face: Theme.paper
                    rim: Theme.paperRim
                    inlay: Theme.paperRim

                    Number { objectName: "txtCount2" }
                }
            }
            Row {
                x: 21
                y: 312
                spacing: 14

                Items.VersusUseBoosterSlotLayout { objectName: "mVersusUseBoosterSlotLayout" }
                Items.VersusUseBoosterSlotLayout { objectName: "mVersusUseBoosterSlotLayout" }
            }
        }
    }
}
