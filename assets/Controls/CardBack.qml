import QtQuick
import Brainwisp

// A card of the deck of rivals, face down.
Tile {
    width: 200
    height: width * 1.4
    radius: width * 0.16
    lip: Math.round(width * 0.05)
    face: Theme.violet
    inlay: width >= 150 ? "#73FFFFFF" : "transparent"

    Icon {
        anchors.centerIn: parent
        width: parent.width * 0.56
        name: "versus"
        tint: Theme.you
    }
}
