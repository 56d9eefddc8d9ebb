import QtQuick
import Brainwisp
import "../Items" as Items

CategorySelectionPopup {
    id: popup
    fillsParent: true

    SheetFrame {
        sheetHeight: 676 + categories.wholeHeight

        Item {
            anchors.fill: parent

            Rectangle { objectName: "goBattleTitleBg"; anchors { fill: title; margins: -6; leftMargin: -40; rightMargin: -40 } radius: height / 2; color: Theme.blue }
            Rectangle { objectName: "goZindleTitleBg"; anchors { fill: title; margins: -6; leftMargin: -40; rightMargin: -40 } radius: height / 2; color: Theme.violet }
            PlainText {
                id: title
                objectName: "txtTitle"
                anchors.horizontalCenter: parent.horizontalCenter
                y: 54
                width: Math.min(implicitWidth, popup.width - 400)
                height: 92
                font.pixelSize: Theme.title
                smallest: 46
            }
            Items.CategoryButtonsLayout {
                id: categories
                objectName: "mCategoryButtonsLayout"
                x: (parent.width - width) / 2
                y: 180
                width: Math.min(1000, popup.width - 2 * Theme.margin)
                height: parent.height - 456 - 40 - y
            }
            // Where the home page has its play button, so that two taps at the same place start a match
            TileButton {
                objectName: "btnPlay"
                anchors.horizontalCenter: parent.horizontalCenter
                y: parent.height - 456
                width: 720
                size: TileButton.Play
                icon: "play"
                LocalizedText { type: "MAIN_PAGE_START_BUTTON"; textCase: LocalizedText.TO_UPPER }
                Finger { objectName: "mAnimFinger"; x: parent.width - 170; y: 110; visible: false }
            }
        }
    }
}
