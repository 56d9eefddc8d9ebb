import QtQuick
import Brainwisp

// A text field of several lines. It scrolls with the cursor.
Rectangle {
    property alias text: input.text
    property alias placeholder: hint.text
    property alias input: input

    id: box
    width: 740
    height: 420
    radius: Theme.corner(32)
    color: Theme.paper
    border {
        width: input.activeFocus ? 6 : 4
        color: input.activeFocus ? Theme.sky : Theme.paperRim
    }

    ScrollArea {
        id: area
        anchors { fill: parent; margins: 32 }
        contentHeight: input.height

        TextEdit {
            id: input
            width: area.width
            height: Math.max(area.height, implicitHeight)
            wrapMode: TextEdit.Wrap
            font { family: "Quicksand Medium"; pixelSize: 40 }
            color: Theme.ink
            selectionColor: Theme.sky
            selectedTextColor: Theme.ink
            cursorDelegate: Rectangle {
                width: 5
                color: Theme.blue
                visible: input.cursorVisible
            }
            onCursorRectangleChanged: area.contentY = Math.max(Math.min(area.contentY, cursorRectangle.y), cursorRectangle.y + cursorRectangle.height - area.height)
        }
    }
    PlainText {
        id: hint
        anchors { fill: area }
        visible: !input.text && !input.preeditText
        running: true
        wrapMode: Text.Wrap
        verticalAlignment: Text.AlignTop
        font.pixelSize: 40
        color: Theme.inkSoft
    }
}
