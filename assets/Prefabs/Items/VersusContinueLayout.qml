import QtQuick
import Brainwisp
import "." as Items

// Lies over the question. The offer of an extra life covers the question's card, so that the answers can still be seen.
VersusContinueLayout {
    readonly property bool isOpen: buttons.visible

    id: block
    width: 1000
    height: 1920

    Item {
        id: buttons
        objectName: "mButtonsContainer"
        anchors.fill: parent
        visible: false

        Tile {
            visible: ways.visible
            y: 452
            width: parent.width
            height: ways.y + ways.height + 52 - y
            radius: 56
            lip: 16
            face: Theme.felt
            inlay: Theme.seam

            PlainText {
                y: (parent.height - 204 - height) / 2
                width: parent.width
                height: 80
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.title
                LocalizedText { type: "VERSUS_EXTRA_LIFE_POPUP_TITLE" }
            }
        }
        Items.ExtraLifeButtonsLayout {
            id: ways
            objectName: "mExtraLifeButtons"
            videoReason: "question_panel_video"
            gap: 60
            x: 37
            y: parent.height - 1136
            width: parent.width - 74
        }
        TileButton {
            objectName: "btnContinue"
            y: parent.height - 248
            width: parent.width
            height: 212
            size: TileButton.Play
            LocalizedText { type: "CONTINUE"; textCase: LocalizedText.TO_UPPER }
        }
    }
}
