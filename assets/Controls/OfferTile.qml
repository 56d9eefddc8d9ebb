import QtQuick
import Brainwisp

// One way to get something: a line that says which, and room below it for the button.
Tile {
    property alias desc: desc

    width: parent.width
    radius: 48
    lip: 12
    inlay: "#59FFFFFF"

    PlainText {
        id: desc
        x: 30
        y: 28
        width: parent.width - 60
        height: 60
        horizontalAlignment: Text.AlignHCenter
        smallest: 34
    }
}
