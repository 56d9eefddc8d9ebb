import QtQuick
import Brainwisp

ProfilePictureUploadPopup {
    id: popup
    fillsParent: true

    component Way: TileButton {
        width: parent.width
        height: 152
        label.font.pixelSize: 52
        label.smallest: 36
    }

    PopupFrame {
        boxHeight: ways.y + ways.height + 80

        Rectangle {
            id: sign
            x: (parent.width - width) / 2
            y: 70
            width: 300
            height: 300
            radius: 150
            color: Theme.night
            border { width: 14; color: Theme.seam }

            Icon { anchors.centerIn: parent; width: 168; name: "camera"; tint: Theme.ice }
        }
        PlainText {
            id: description
            objectName: "txtDescription"
            x: 70
            y: 400
            width: parent.width - 140
            height: 190
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 56
            smallest: 40
            color: Theme.ink
        }
        Column {
            id: ways
            x: 80
            y: 620
            width: parent.width - 160
            spacing: 28

            Way { objectName: "btnBuy"; label.objectName: "txtBuyButton"; currency: "gem" }
            Way { objectName: "btnOrTrophy"; face: Theme.sky; icon: "trophy"; iconTint: "white"; LocalizedText { type: "PROFILE_UPLOAD_PANEL_OR_TROPHY_BUTTON"; textCase: LocalizedText.TO_UPPER } }
            Way { objectName: "btnUploadProfile"; LocalizedText { type: "PROFILE_UPLOAD_PANEL_UPLOAD_BUTTON"; textCase: LocalizedText.TO_UPPER } }
            Way { objectName: "btnBuySecondTime"; label.objectName: "txtBuySecondTime"; currency: "gem" }
            Way { objectName: "btnCloseBig"; face: Theme.sky; LocalizedText { type: "CLOSE_BUTTON_TEXT"; textCase: LocalizedText.TO_UPPER } }
        }
    }
}
