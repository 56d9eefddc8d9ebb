import QtQuick
import Brainwisp

ShareAndEarnPopup {
    fillsParent: true

    GiftFrame {
        id: frame
        icon: "share"
        coin.objectName: "imgCoin"

        TileButton {
            objectName: "btnShare"
            x: 80
            y: frame.buttonY
            width: parent.width - 160
            size: TileButton.L
            icon: "share"
            LocalizedText { type: "SHARE"; textCase: LocalizedText.TO_UPPER }
        }
    }
}
