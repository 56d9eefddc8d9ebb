import QtQuick
import Brainwisp

CategoryButtonsLayout {
    readonly property real wholeHeight: grid.height

    id: layout

    ScrollArea {
        objectName: "mScrollRect"
        anchors { fill: parent; margins: -12 }          // room for the frame around the chosen category
        topMargin: 12
        bottomMargin: 12
        leftMargin: 12
        contentHeight: grid.height

        Grid {
            readonly property real cellWidth: (layout.width - 3 * spacing) / 4

            id: grid
            objectName: "mButtonsContainer"
            columns: 4
            spacing: 22
        }
    }
}
