import QtQuick
import Brainwisp

ContactUsPopup {
    fillsParent: true

    PopupFrame {
        id: frame
        boxHeight: 880
        titleLabel.data: LocalizedText { type: "MAIN_PAGE_CONTACT_US" }

        TextBox {
            objectName: "inputText"
            x: 80
            y: 180
            width: parent.width - 160
            height: 430
        }
        TileButton {
            objectName: "btnSend"
            x: 80
            y: parent.height - 50 - height
            width: parent.width - 160
            height: 144
            icon: "send"
            LocalizedText { type: "MAIN_PAGE_CONTACT_US_SEND" }
        }
    }
}
