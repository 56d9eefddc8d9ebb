import QtQuick

// An entry of a MenuFrame.
TileButton {
    width: parent.width
    height: 120
    face: Theme.blue
    iconTint: Theme.ice
    leading: true
}
