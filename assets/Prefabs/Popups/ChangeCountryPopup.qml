import QtQuick
import Brainwisp

ChangeCountryPopup {
    fillsParent: true
    selectedColor: Theme.you
    unselectedColor: Theme.sunk

    PopupFrame {
        titleLabel.objectName: "txtHeader"
        boxHeight: 700

        PlainText {
            x: 80
            y: 160
            width: parent.width - 160
            height: 120
            running: true
            wrapMode: Text.Wrap
            font.pixelSize: Theme.body
            horizontalAlignment: Text.AlignHCenter
            color: Theme.inkSoft
            LocalizedText { type: "SETTINGS_PANEL_CHANGE_COUNTRY_DESC" }
        }
        Column {
            x: 80
            y: 308
            width: parent.width - 160
            spacing: 28

            TileButton {
                objectName: "btnTurkey"
                width: parent.width
                height: 144
                LocalizedText { type: "SETTINGS_PANEL_TURKEY" }
            }
            TileButton {
                objectName: "btnUnitedStates"
                width: parent.width
                height: 144
                LocalizedText { type: "SETTINGS_PANEL_UNITED_STATES" }
            }
        }
    }
}
