import QtQuick
import Brainwisp
import "../Items" as Items

LobbySettingsPanel {
    property int selectedBet: 0

    id: popup
    fillsParent: true

    PopupFrame {
        gives: true
        boxWidth: Math.min(1000, popup.width - 2 * Theme.margin)
        boxHeight: Math.min(880 + categories.wholeHeight, popup.height - 80)
        titleLabel.data: LocalizedText { type: "GAME_SCENE_LOBBY_SETTINGS_CHOOSE_CATEGORY_TITLE" }

        Item {
            id: box
            anchors.fill: parent

            PlainText { objectName: "txtSelectedCategory"; y: 140; width: parent.width; height: 56; horizontalAlignment: Text.AlignHCenter; color: Theme.you }
            Items.CategoryButtonsLayout {
                id: categories
                objectName: "mCategoryButtonsLayout"
                x: 50
                y: 220
                width: parent.width - 2 * x
                height: parent.height - 640 - y
            }
            PlainText {
                y: parent.height - 600
                width: parent.width
                height: 70
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.head
                LocalizedText { type: "GAME_SCENE_LOBBY_SETTINGS_BET_TITLE" }
            }
            Row {
                x: 50
                y: parent.height - 510
                spacing: 20

                Repeater {
                    model: 3
                    Touchable {
                        id: bet
                        objectName: "btnBet"
                        width: (box.width - 140) / 3
                        height: 220

                        Tile {
                            anchors.fill: parent
                            face: popup.selectedBet === index ? Theme.you : Theme.sky
                            sunk: bet.dip

                            Icon { objectName: "imgBet"; x: (parent.width - width) / 2; y: 20; width: 110 }
                            PlainText {
                                objectName: "txtBet"
                                x: 10
                                y: 138
                                width: parent.width - 20
                                height: 56
                                horizontalAlignment: Text.AlignHCenter
                                font.pixelSize: Theme.small
                                smallest: 28
                                color: Theme.ink
                            }
                        }
                    }
                }
            }
            TileButton {
                objectName: "btnStartGame"
                x: 50
                y: parent.height - 250
                width: parent.width - 2 * x
                size: TileButton.L
                icon: "play"
                LocalizedText { type: "GAME_SCENE_LOBBY_SETTINGS_PANEL_START_MATCH" }
            }
        }
    }
}
