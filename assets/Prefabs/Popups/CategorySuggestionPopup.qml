import QtQuick
import Brainwisp

CategorySuggestionPopup {
    id: popup
    fillsParent: true

    PopupFrame {
        gives: true
        boxHeight: Math.min(popup.height - 160, grid.height + 250)
        titleLabel.data: LocalizedText { type: "GAME_SCENE_LOBBY_CATEGORY_SELECTION_TITLE" }

        ScrollArea {
            id: area
            x: 50
            y: 180
            width: parent.width - 100
            height: parent.height - 50 - y
            contentHeight: grid.height

            Grid {
                id: grid
                columns: 2
                spacing: 20

                Prototype {
                    objectName: "mCategoryButton"

                    Touchable {
                        id: button
                        width: (area.width - 20) / 2
                        height: 140

                        Tile {
                            anchors.fill: parent
                            face: Theme.blue
                            sunk: button.dip
                            Icon { objectName: "imgCategoryIcon"; x: 20; y: 25; width: 80 }
                            PlainText { objectName: "txtCategory"; x: 116; width: parent.width - 130; height: 130; wrapMode: Text.WordWrap; maximumLineCount: 2; font.pixelSize: Theme.small; smallest: 26 }
                        }
                    }
                }
            }
        }
    }
}
