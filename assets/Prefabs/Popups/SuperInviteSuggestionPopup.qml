import QtQuick
import Brainwisp
import "../Items" as Items

SuperInviteSuggestionPopup {
    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        headroom: 330
        boxHeight: 780
        closeButton.visible: false
        behind: Icon { x: frame.boxWidth / 2 - 330; y: -330; width: 660; name: "Rays" }

        CardBack { x: parent.width / 2 - width * 1.15; y: -150; width: 190; rotation: -14 }
        CardBack { x: parent.width / 2 + width * 0.15; y: -150; width: 190; rotation: 14 }
        Tile {
            x: (parent.width - width) / 2
            y: -210
            width: 300
            height: 316
            radius: 60
            lip: 16
            face: Theme.you
            inlay: "#99FFFFFF"
            Icon { anchors.centerIn: parent; width: 190; name: "star"; tint: Theme.violet }
        }
        PlainText {
            x: 60
            y: 190
            width: parent.width - 120
            height: 90
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 68
            smallest: 48
            LocalizedText { type: "SUPER_INVITE_SUGGESTION_POPUP_HEADER" }
        }
        PlainText {
            x: 80
            y: 300
            width: parent.width - 160
            height: 150
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            font.pixelSize: 48
            color: Theme.ice
            LocalizedText { type: "SUPER_INVITE_SUGGESTION_POPUP_DESC" }
        }
        Items.SuperInviteButtonsLayout {
            objectName: "mButtons"
            x: (parent.width - width) / 2
            y: 520
        }
    }
}
