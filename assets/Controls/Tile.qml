import QtQuick
import Brainwisp

// The building block of most views: a face on a thick lower edge. Its children lie on the face, and sink with it when the tile is pressed.
Item {
    id: tile
    default property alias content: front.data
    property alias face: front.color
    property color rim: Theme.rim(face)
    property real radius: 36
    property int lip: 10
    property real sunk: 0                       // 0 at rest, 1 pressed down
    property color inlay: "transparent"         // a thin line inside the face

    Rectangle {
        y: front.y + tile.lip
        width: tile.width
        height: tile.height - y
        radius: front.radius
        color: tile.rim
        visible: tile.lip > 0
    }
    Rectangle {
        id: front
        y: tile.sunk * (tile.lip - 2)
        width: tile.width
        height: tile.height - tile.lip
        radius: Theme.corner(tile.radius)
        color: Theme.felt

        Rectangle {
            visible: tile.inlay.a > 0
            anchors { fill: parent; margins: 12 }
            radius: Theme.corner(tile.radius - 10)
            color: "transparent"
            border { width: 3; color: tile.inlay }
        }
    }
}
