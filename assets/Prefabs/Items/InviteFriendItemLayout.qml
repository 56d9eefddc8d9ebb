import QtQuick
import Brainwisp
import "." as Items

InviteFriendItemLayout {
    property bool isOnline: false

    id: row
    width: parent ? parent.width : 0
    height: 156

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            face: Theme.blue
            radius: 40
            sunk: button.dip
            opacity: button.interactable ? 1 : 0.5

            Items.AvatarView { objectName: "imgProfile"; x: 20; y: 14; width: 110; dot: row.isOnline ? Theme.right : "transparent" }
            PlainText { objectName: "txtNickname"; x: 154; width: parent.width - 270; height: parent.height - 10; font.pixelSize: 42 }
            Icon { objectName: "mSelectedItemIcon"; x: parent.width - 100; y: 40; width: 64; name: "check"; tint: Theme.right; visible: false }
        }
    }
}
