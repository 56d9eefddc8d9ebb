import QtQuick
import Brainwisp

EditProfilePopup {
    fillsParent: true

    PopupFrame {
        boxHeight: 690
        titleLabel.data: LocalizedText { type: "LOGIN_SCENE_NICKNAME_TEXT_PLACE_HOLDER" }

        Field {
            id: field
            objectName: "ifNickname"
            x: 80
            y: 190
            width: parent.width - 160
        }
        PlainText {
            x: 80
            y: 322
            width: field.width
            height: 100
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            running: true
            font.pixelSize: Theme.small
            color: Theme.inkSoft
            LocalizedText { type: "LOGIN_SCENE_NICKNAME_TIP" }
        }
        TileButton {
            id: change
            objectName: "btnChangeNickname"
            x: 80
            y: parent.height - 50 - height
            width: field.width
            size: TileButton.L
            leading: true
            label.font.pixelSize: 60
            LocalizedText { type: "PROFILE_PANEL_INSTA_POPUP_EDIT_BUTTON" }

            Rectangle {
                x: parent.width - width - 32
                y: 38 + change.dip * 12
                width: price.width + 56
                height: 88
                radius: 44
                color: Theme.night

                Row {
                    id: price
                    anchors.centerIn: parent
                    spacing: 14

                    PlainText { objectName: "txtNicknameChangeCost"; height: 60; font.pixelSize: 52 }
                    Icon { width: 60; name: "gem" }
                }
            }
        }
    }
}
