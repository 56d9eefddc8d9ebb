import QtQuick
import Brainwisp

AdCard {
    component Choice: TileButton { width: 740 }

    fillsParent: true
    z: 1                    // stays above dialogs that open later

    PopupFrame {
        boxHeight: choices.y + choices.height + 80
        closeButton.visible: false

        PlainText {
            x: 80
            y: 64
            width: parent.width - 160
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.title
            color: Theme.ink
            LocalizedText { type: "AD_CARD_TITLE" }
        }
        PlainText {
            objectName: "txtTag"
            x: 80
            y: 150
            width: parent.width - 160
            running: true
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.body
            color: Theme.inkSoft
        }
        Column {
            id: choices
            x: (parent.width - width) / 2
            y: 250
            spacing: 22
            Choice { objectName: "btnWatched"; LocalizedText { type: "AD_CARD_WATCHED" } }
            Choice { objectName: "btnClosed"; face: Theme.sky; LocalizedText { type: "CLOSE_BUTTON_TEXT" } }
            Choice { objectName: "btnFailed"; face: Theme.wrong; LocalizedText { type: "STAND_IN_FAIL" } }
        }
    }
}
