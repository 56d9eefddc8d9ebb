import QtQuick
import Brainwisp
import "." as Items

BigImageLayout {
    id: layout
    fillsParent: true

    IgnoreSafeArea {
        width: layout.width
        height: layout.height

        Rectangle { anchors.fill: parent; color: Theme.dim }
    }
    Item {
        id: frame
        objectName: "rtAvatar"
        anchors.centerIn: parent
        width: Math.min(900, layout.width - 80)
        height: width

        Items.AvatarView { objectName: "avatarView"; width: parent.width }
    }
    IconButton { objectName: "btnClose"; x: frame.x + frame.width - width; y: frame.y - 40; icon: "close" }
}
