import QtQuick
import Brainwisp
import "." as Items

MiniProfileLayout {
    id: strip
    height: 292

    Touchable {
        id: cover
        objectName: "coverImageButton"
        anchors.fill: parent

        Tile {
            objectName: "imgCoverBack"
            anchors.fill: parent
            radius: 56
            lip: 14
            rim: Qt.darker(face, 1.8)
            sunk: cover.dip

            Picture { objectName: "imgCover"; anchors.fill: parent; cutRadius: 56 }
            Rectangle {
                anchors.fill: parent
                radius: 56
                color: "transparent"
                border { width: 10; color: Theme.you }
            }
            Touchable {
                objectName: "profileImageButton"
                x: 44
                y: 34
                width: 204
                height: 216
                Items.AvatarView { objectName: "avatarView"; width: parent.width; ring: Theme.you }
            }
            Rectangle {
                x: 34
                y: 176
                width: Math.max(84, level.implicitWidth + 36)
                height: 84
                radius: 42
                color: Theme.night
                border { width: 6; color: Theme.you }
                PlainText { id: level; objectName: "txtLevel"; anchors.centerIn: parent; font.pixelSize: 38 }
            }
            Rectangle {
                x: 284
                y: 48
                width: parent.width - x - 208
                height: 84
                radius: 42
                color: Theme.night
                PlainText { objectName: "txtNickname"; x: 32; width: parent.width - 60; height: parent.height; font.pixelSize: 46; smallest: 34; color: Theme.you }
            }
            Rectangle {
                x: 284
                y: 152
                width: coins.x + coins.implicitWidth + 32
                height: 84
                radius: 42
                color: Theme.night
                Icon { x: 18; y: 12; width: 60; name: "coin" }
                PlainText { id: coins; objectName: "txtCoin"; x: 92; height: parent.height; font.pixelSize: 44 }
            }
            IconButton { objectName: "btnEdit"; x: parent.width - width - 40; y: 76; width: 128; height: 132; icon: "edit"; face: Theme.sky }
        }
    }
}
