import QtQuick
import Brainwisp
import "../Items" as Items

AccountSelectionPopup {
    fillsParent: true

    PopupFrame {
        boxHeight: 1120
        titleLabel.data: LocalizedText { type: "ACCOUNT_SELECTION_POPUP_TITLE" }

        PlainText {
            x: 80
            y: 150
            width: parent.width - 160
            height: 170
            horizontalAlignment: Text.AlignHCenter
            running: true
            wrapMode: Text.Wrap
            font.pixelSize: Theme.body
            color: Theme.ink
            LocalizedText { type: "ACCOUNT_SELECTION_POPUP_DESC" }
        }
        Row {
            x: (parent.width - width) / 2
            y: 350
            spacing: 28
            Items.AccountItemLayout { objectName: "mAccount1"; caption: "ACCOUNT_SELECTION_POPUP_CURRENT" }
            Items.AccountItemLayout { objectName: "mAccount2"; caption: "ACCOUNT_SELECTION_POPUP_LINKED"; isNew: true }
        }
    }
}
