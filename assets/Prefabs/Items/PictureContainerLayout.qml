import QtQuick
import Brainwisp
import "." as Items

PictureContainerLayout {
    width: 76
    height: 80

    Item {
        objectName: "rtContainerLayout"
        anchors.fill: parent

        Items.AvatarView { objectName: "avatar"; width: parent.width }
    }
}
