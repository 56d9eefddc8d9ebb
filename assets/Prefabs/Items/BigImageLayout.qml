import QtQuick
import Brainwisp
import "." as Items

BigImageLayout {
    property alias radius: ground.radius        // of the card

    id: layout
    fillsParent: true
    visible: false

    Rectangle {
        id: ground
        anchors.fill: parent
        color: Theme.dim
    }
    Item {
        objectName: "rtAvatar"
        anchors.centerIn: parent
        width: Math.min(900, layout.width - 80)
        height: width

        Items.AvatarView { objectName: "avatarView"; width: parent.width }
    }
    IconButton {
        objectName: "btnClose"
        x: (parent.width + Math.min(900, parent.width - 80)) / 2 - width
        y: (parent.height - Math.min(900, parent.width - 80)) / 2 - 40
        icon: "close"
    }
}
