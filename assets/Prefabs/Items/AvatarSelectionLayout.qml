import QtQuick
import Brainwisp

AvatarSelectionLayout {
    property bool isPhoto: false

    id: cell
    width: 226
    height: width + 6

    Tile {
        objectName: "imgAvatarBack"
        anchors.fill: parent
        radius: 48
        lip: 12
        sunk: button.dip

        Icon { visible: cell.isPhoto; anchors.centerIn: parent; width: cell.width * 0.83; name: "Player" }      // a placeholder until the photo has come
        Picture {
            objectName: "imgAvatar"
            anchors.centerIn: parent
            width: cell.width * (cell.isPhoto ? 1 : 0.83)
            height: cell.isPhoto ? parent.height : width
            keepAspect: !cell.isPhoto
            cutRadius: cell.isPhoto ? 48 : -1
        }
    }
    Touchable { id: button; objectName: "btnUse"; anchors.fill: parent }
    Badge { objectName: "imgDot"; text: "!"; opacity: mark.visible ? 0 : 1 }
    ChoiceMark { id: mark; objectName: "badgeActive" }
}
