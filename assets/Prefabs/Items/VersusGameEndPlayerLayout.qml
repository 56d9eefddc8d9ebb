import QtQuick
import Brainwisp

VersusGameEndPlayerLayout {
    component Plate: Rectangle { y: 124; width: 210; height: 100; radius: 34; color: Theme.night }

    width: 1000
    height: 270

    Tile {
        anchors.fill: parent
        radius: 48
        lip: 14
        face: Theme.violet

        Picture { objectName: "imgCover"; anchors.fill: parent; cutRadius: 48 }
        Item { objectName: "imgAvatarRing"; x: 32; y: 24; width: 196; height: 208 }
        Rectangle {
            x: 252
            y: 30
            width: parent.width - x - 34
            height: 76
            radius: 30
            color: Theme.night
            PlainText { objectName: "txtNickname"; x: 28; width: parent.width - 56; height: parent.height; smallest: 34 }
        }
        Plate { x: 252; PlainText { objectName: "txtScore"; width: parent.width; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 60 } }
        Plate {
            x: 478
            Icon { x: 20; anchors.verticalCenter: parent.verticalCenter; width: 56; name: "trophy" }
            PlainText { objectName: "txtTrophy"; x: 86; width: parent.width - 100; height: parent.height }
        }
        IconButton { objectName: "btnAddFriend"; x: parent.width - 154; y: 118; width: 120; height: 112; face: Theme.sky; icon: "plus" }
        SentMark { objectName: "lblInvitationSent"; x: parent.width - width - 34; y: 124; height: 100 }
    }
}
