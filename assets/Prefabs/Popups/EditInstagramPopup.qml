import QtQuick
import Brainwisp

EditInstagramPopup {
    component Hint: PlainText {
        x: 80
        width: parent.width - 160
        height: 120
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        running: true
        color: Theme.inkSoft
    }
    component Confirm: TileButton {
        x: parent.width - 80 - width
        y: parent.height - 50 - height
        width: tryOut.visible ? tryOut.width : field.width
        height: 144
    }

    fillsParent: true

    PopupFrame {
        boxHeight: 850
        titleLabel.data: LocalizedText { type: "PROFILE_PANEL_INSTA_POPUP_TITLE" }

        Hint { y: 156; LocalizedText { type: "PROFILE_PANEL_INSTA_POPUP_DESC" } }
        Field {
            id: field
            objectName: "ifInstaAcc"
            x: 80
            y: 306
            width: parent.width - 160
        }
        Hint { y: 436; font.pixelSize: Theme.small; LocalizedText { type: "PROFILE_PANEL_INSTA_POPUP_INFO" } }

        TileButton {
            id: tryOut
            objectName: "btnTry"
            x: 80
            y: parent.height - 50 - height
            width: (field.width - 30) / 2
            height: 144
            face: Theme.sky
            LocalizedText { type: "PROFILE_PANEL_INSTA_POPUP_TRY_BUTTON" }
        }
        Confirm { objectName: "btnAddInstaAcc"; LocalizedText { type: "PROFILE_PANEL_INSTA_POPUP_ADD_BUTTON" } }
        Confirm { objectName: "btnChangeInstaAcc"; LocalizedText { type: "PROFILE_PANEL_INSTA_POPUP_EDIT_BUTTON" } }
    }
}
