import QtQuick
import Brainwisp

// A text field of one line, with an error message below it.
Rectangle {
    property alias text: input.text
    property alias placeholder: hint.text
    property alias maximumLength: input.maximumLength
    property alias input: input
    property alias error: message.text
    signal accepted()

    id: field
    width: 740
    height: 116
    radius: Theme.corner(32)
    color: Theme.paper
    border {
        width: error || input.activeFocus ? 6 : 4
        color: error ? Theme.wrong : input.activeFocus ? Theme.sky : Theme.paperRim
    }

    TextInput {
        id: input
        anchors { fill: parent; leftMargin: 36; rightMargin: 36 }
        verticalAlignment: TextInput.AlignVCenter
        clip: true
        font { family: "Quicksand Medium"; pixelSize: 40 }
        color: Theme.ink
        selectionColor: Theme.sky
        selectedTextColor: Theme.ink
        cursorDelegate: Rectangle {
            width: 5
            color: Theme.blue
            visible: input.cursorVisible
        }
        onAccepted: field.accepted()
    }
    PlainText {
        id: hint
        anchors.fill: input
        visible: !input.text && !input.preeditText
        running: true
        font.pixelSize: 40
        color: Theme.inkSoft
    }
    PlainText {
        id: message
        y: field.height + 10
        width: field.width
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 34
        color: Theme.wrong
    }
}
