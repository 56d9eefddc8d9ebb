import QtQuick
import Brainwisp
import "../Items" as Items

VersusUseBoostersPopup {
    readonly property real column: Math.min(1000, width - 2 * Theme.margin)
    readonly property real edge: (width - column) / 2
    readonly property real slotWidth: Math.min(226, (column - 3 * 32) / 4)

    id: popup
    fillsParent: true

    IgnoreSafeArea {
        width: popup.width
        height: popup.height

        Rectangle { objectName: "Overlay"; anchors.fill: parent; color: Theme.dim }
    }
    Item {
        objectName: "rtBottom"
        width: popup.width
        height: popup.height

        Item {
            objectName: "PopupContainer"
            anchors.fill: parent

            IgnoreSafeArea {
                width: parent.width
                height: parent.height

                TablePattern { anchors.fill: parent; ground: Theme.zindleTable; track: Theme.zindleTrack }
            }
            IgnoreSafeArea {
                width: parent.width
                height: 128
                changeBottom: false

                Rectangle { anchors.fill: parent; color: Theme.night }
            }
            Purse { x: popup.edge; y: 29; icon.name: "coin"; label.objectName: "txtCoin"; buyButton.visible: false; enabled: false }
            Purse { x: popup.edge + 248; y: 29; icon.name: "gem"; label.objectName: "txtGem"; buyButton.visible: false; enabled: false }
            IconButton {
                objectName: "btnClose"
                x: popup.width - popup.edge - width + 16
                y: 8
                width: 112
                height: 112
                icon: "close"
                iconSize: 52
            }
            PlainText {
                x: popup.edge
                y: 156
                width: popup.column
                height: 110
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 92
                smallest: 60
                LocalizedText { type: "VERSUS_BOOSTER_PANEL_TITLE" }
            }
            PlainText {
                x: popup.edge
                y: 262
                width: popup.column
                height: 54
                running: true
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 42
                smallest: 32
                color: Theme.ice
                LocalizedText { type: "VERSUS_BOOSTER_PANEL_DESC" }
            }

            // The rival's next questions, as a hand of cards
            Repeater {
                id: hand
                model: popup.questionCount

                Items.VersusUseBoosterRoundItemLayout {
                    readonly property real place: index - (hand.count - 1) / 2

                    objectName: "mVersusUseBoosterRoundItemLayout"
                    x: (popup.width - width) / 2 + place * Math.min(328 * scale, (popup.width - 108 - width * scale) / Math.max(1, hand.count - 1))
                    y: 424
                    scale: Math.min(1, popup.width / 1080)
                    z: isActiveRound ? 1 : 0
                    tilt: 6 * place
                }
            }

            Grid {
                id: obstacles
                objectName: "rtBoosterButtonsTutoialArea"
                x: popup.edge
                y: popup.height - 920
                columns: 4
                columnSpacing: (popup.column - 4 * popup.slotWidth) / 3
                rowSpacing: 36

                Repeater {
                    model: 6
                    Items.VersusBoosterLayout { objectName: "mVersusBoosterLayout"; width: popup.slotWidth }
                }
            }
            Items.VersusAutoBoosterLayout {         // in place of the last two slots of the grid
                objectName: "mVersusAutoBoosterLayout"
                x: obstacles.x + obstacles.width - width
                y: obstacles.y + obstacles.height - height
                width: 2 * popup.slotWidth + obstacles.columnSpacing
            }

            IgnoreSafeArea {
                y: popup.height - height
                width: parent.width
                height: 254
                changeTop: false

                Rectangle { anchors.fill: parent; color: Theme.night }
            }
            Row {
                x: popup.edge
                y: popup.height - 214
                spacing: 24

                IconButton { objectName: "btnReset"; width: 176; height: 176; icon: "refresh"; iconSize: 76 }
                TileButton { objectName: "btnApply"; width: popup.column - 440; size: TileButton.L; LocalizedText { type: "ATTACK" } }
                TileButton { objectName: "btnSkipBooster"; width: 216; height: 176; face: Theme.sky; LocalizedText { type: "RESET_POPUP_SKIP_BUTTON" } }
            }
            Prototype { objectName: "mFlyingBooster"; Icon { width: 104; z: 2 } }
        }
    }
}
