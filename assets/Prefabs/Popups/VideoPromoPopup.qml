import QtQuick
import Brainwisp

VideoPromoPopup {
    fillsParent: true

    GiftFrame {
        id: frame
        icon: "play"

        TileButton {
            objectName: "btnWatch"
            x: 80
            y: frame.buttonY
            width: parent.width - 160
            size: TileButton.L
            icon: "play"
            LocalizedText { type: "WATCH"; textCase: LocalizedText.TO_UPPER }
        }
    }
}
