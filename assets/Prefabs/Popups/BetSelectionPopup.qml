import QtQuick
import Brainwisp

BetSelectionPopup {
    fillsParent: true

    PopupFrame {
        gives: true
        boxWidth: 700
        boxHeight: bets.height + 140

        Column {
            id: bets
            x: 60
            y: 70
            width: parent.width - 120
            spacing: 20

            Prototype {
                objectName: "mBetItemReference"
                TileButton { width: bets.width; currency: "coin"; label.objectName: "txtBetButton" }
            }
        }
    }
}
