import QtQuick
import Brainwisp
import "../Items" as Items

ExtraLifePopup {
    fillsParent: true

    PopupFrame {
        gives: true
        headroom: 220
        boxHeight: 760

        Icon { x: (parent.width - width) / 2; y: -160; width: 300; name: "❤️" }
        PlainText {
            x: 80
            y: 190
            width: parent.width - 160
            height: 90
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 68
            smallest: 50
            LocalizedText { type: "EXTRA_LIFE_POPUP_TITLE" }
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
            LocalizedText { type: "EXTRA_LIFE_POPUP_DESC" }
        }
        Items.ExtraLifeButtonsLayout {
            objectName: "mExtraLifeButtons"
            videoReason: "extra_life_popup"
            gap: 40
            x: 70
            y: 510
            width: parent.width - 140
            height: 168
        }
    }
}
