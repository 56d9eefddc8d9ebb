import QtQuick
import Brainwisp
import "." as Items

VersusContinueLayout {
    id: block
    width: 1000
    height: 194

    Item {
        objectName: "mButtonsContainer"
        anchors.fill: parent
        visible: false

        Rectangle {
            visible: ways.visible
            x: (parent.width - width) / 2
            y: -350
            width: ways.width + 48
            height: 290
            radius: 56
            color: Theme.night

            PlainText {
                y: 26
                width: parent.width
                height: 64
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.head
                LocalizedText { type: "VERSUS_EXTRA_LIFE_BUTTONS" }
            }
        }
        Items.ExtraLifeButtonsLayout {
            id: ways
            objectName: "mExtraLifeButtons"
            videoReason: "question_panel_video"
            x: (parent.width - width) / 2
            y: -242
        }
        TileButton {
            objectName: "btnContinue"
            width: parent.width
            height: parent.height
            size: TileButton.Play
            LocalizedText { type: "CONTINUE"; textCase: LocalizedText.TO_UPPER }
        }
    }
}
