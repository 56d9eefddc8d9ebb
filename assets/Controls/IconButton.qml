import QtQuick
import Brainwisp

// A button with an icon only.
Touchable {
    property color face: Theme.blue
    property color rim: Theme.rim(face)
    property alias icon: icon.name
    property alias iconSize: icon.width
    property alias iconTurn: icon.rotation
    property alias tint: icon.tint
    property alias radius: tile.radius

    id: button
    implicitWidth: 120
    implicitHeight: 128

    Tile {
        id: tile
        anchors.fill: parent
        face: button.interactable ? button.face : Theme.felt
        rim: button.rim
        lip: button.interactable ? 8 : 0
        sunk: button.dip

        Icon {
            id: icon
            anchors.centerIn: parent
            tint: button.interactable ? Theme.textOn(button.face) : Theme.ice
        }
    }
}
