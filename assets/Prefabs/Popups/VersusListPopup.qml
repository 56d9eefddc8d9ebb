import QtQuick
import Brainwisp
import "../Items" as Items

VersusListPopup {
    id: popup
    fillsParent: true

    SheetFrame {
        sheetHeight: Math.min(popup.height - header.height - 60, 180 + sections.height + 60 + ways.height + 100)

        Item {
            anchors.fill: parent

            PlainText {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 54
                width: Math.min(implicitWidth, popup.width - 400)
                height: 92
                font.pixelSize: Theme.title
                smallest: 46
                LocalizedText { type: "VERSUS_PANEL_MORE_GAMES" }
            }
            Rectangle { anchors.fill: area; visible: sections.height > 0; color: Theme.table }
            ScrollArea {
                id: area
                anchors { fill: parent; topMargin: 180; bottomMargin: ways.height + 100 }
                contentHeight: sections.height + 60

                Items.VersusListLayout {
                    id: sections
                    objectName: "myTurnList"
                    type: VersusListLayout.MY_TURN
                    x: (area.width - width) / 2
                    y: 20
                    width: Math.min(1000, area.width - 2 * Theme.margin)
                }
            }
            Column {
                id: ways
                x: (parent.width - width) / 2
                y: parent.height - height - 60
                width: Math.min(1000, parent.width - 2 * Theme.margin)
                spacing: 26

                TileButton {
                    objectName: "btnSwipe"
                    width: parent.width
                    visible: false
                    face: Theme.sky
                    icon: "social"
                    LocalizedText { type: "VERSUS_SWIPE_BUTTON" }
                }
                TileButton {
                    objectName: "btnRandom"
                    width: parent.width
                    size: TileButton.L
                    face: Theme.violet
                    icon: "versus"
                    LocalizedText { type: "VERSUS_LIST_ITEM_RANDOM_MATCH" }
                    Finger { objectName: "goRandomBtnTutorialAnimator"; x: parent.width - 170; y: 90; visible: false }
                }
            }
        }
    }
    Items.SheetHeader { id: header }
}
