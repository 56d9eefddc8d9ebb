import QtQuick
import Brainwisp

// A tile for one way to get something: a line that describes it, and room for a button below.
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
