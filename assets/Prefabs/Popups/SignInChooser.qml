import QtQuick
import Brainwisp

SignInChooser {
    component Choice: TileButton {
        width: 740
        face: Theme.blue
    }

    fillsParent: true

    PopupFrame {
        boxHeight: 850
        titleLabel.objectName: "txtProvider"

        Column {
            x: (parent.width - width) / 2
            y: 176
            spacing: 22
            Choice { objectName: "person1001"; label.objectName: "label" }
            Choice { objectName: "person1002"; label.objectName: "label" }
            Choice { objectName: "person1003"; label.objectName: "label" }

            Row {
                spacing: 28
                TileButton {
                    objectName: "btnFail"
                    width: 356
                    face: Theme.wrong
                    LocalizedText { type: "STAND_IN_FAIL" }
                }
                TileButton {
                    objectName: "btnCancel"
                    width: 356
                    face: Theme.sky
                    LocalizedText { type: "CANCEL_BUTTON_TEXT" }
                }
            }
        }
    }
}
