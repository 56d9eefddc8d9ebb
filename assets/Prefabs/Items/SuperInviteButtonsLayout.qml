import QtQuick
import Brainwisp

SuperInviteButtonsLayout {
    id: buttons
    width: 740
    height: 176

    TileButton {
        objectName: "btnBack"
        width: 250
        height: parent.height
        face: Theme.sky
        LocalizedText { type: "BACK"; textCase: LocalizedText.TO_UPPER }
    }
    TileButton {
        objectName: "btnSend"
        label.objectName: "txtBtnSend"
        x: 278
        width: parent.width - x
        height: parent.height
        size: TileButton.L

        Chip {
            x: parent.width - width + 16
            y: -32
            label.objectName: "txtBtnSendGemPrice"
            label.font.pixelSize: Theme.label
            icon: "gem"
        }
    }
}
