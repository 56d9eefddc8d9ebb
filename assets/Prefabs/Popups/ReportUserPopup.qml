import QtQuick
import Brainwisp

ReportUserPopup {
    component Choice: RadioButtonLayout {
        property alias text: label.text

        objectName: "radioButton"
        width: parent.width
        height: 104

        Touchable {
            objectName: "selectBtn"
            anchors.fill: parent

            RadioMark { anchors.verticalCenter: parent.verticalCenter; dot.objectName: "selectedImage" }
            PlainText {
                id: label
                x: 96
                width: parent.width - x
                height: parent.height
                color: Theme.ink
            }
        }
    }

    fillsParent: true

    PopupFrame {
        boxHeight: 1020

        PlainText {
            x: 80
            y: 60
            width: parent.width - 160
            height: 130
            wrapMode: Text.Wrap
            maximumLineCount: 2
            lineHeight: 0.95
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 56
            smallest: 44
            color: Theme.ink
            LocalizedText { type: "REPORT_POPUP_DESC" }
        }
        Column {
            x: 120
            y: 220
            width: parent.width - 2 * x

            Choice { LocalizedText { type: "REPORT_POPUP_RADIO_PROFILE" } }
            Choice { LocalizedText { type: "REPORT_POPUP_RADIO_CHEAT" } }
            Choice { LocalizedText { type: "REPORT_POPUP_RADIO_CHAT" } }
            Choice { LocalizedText { type: "REPORT_POPUP_RADIO_NICKNAME" } }
            Choice { LocalizedText { type: "REPORT_POPUP_RADIO_OTHER" } }
        }
        TileButton {
            objectName: "sendButton"
            x: 80
            y: parent.height - 50 - height
            width: parent.width - 160
            height: 144
            icon: "flag"
            LocalizedText { type: "PRIVATE_CHAT_PANEL_REPORT" }
        }
    }
}
