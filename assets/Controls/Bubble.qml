import QtQuick
import Brainwisp

// A speech bubble. Its pointer is at the lower edge or, with `pointsUp`, at the upper one.
Item {
    default property alias content: tile.content
    property real pointerX: width / 2
    property bool pointsUp: false

    id: bubble
    width: 220
    height: 100

    Rectangle {
        x: bubble.pointerX - width / 2
        y: (bubble.pointsUp ? 6 : bubble.height - 6) - height / 2
        width: 36
        height: 36
        rotation: 45
        color: bubble.pointsUp ? Theme.paper : Theme.paperRim
    }
    Tile {
        id: tile
        anchors.fill: parent
        face: Theme.paper
        radius: 32
        lip: 8
    }
}
