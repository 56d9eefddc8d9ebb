import QtQuick
import Brainwisp
import "." as Items

ProfileCardLayout {
    property string status                              // "online", "ingame" or nothing
    property bool hasInstagram: false
    readonly property real less: (1000 - width) * 0.3   // by how much the avatar is smaller on a narrower card
    readonly property real side: (handle.visible ? 130 : 0) + (edit.visible ? 130 : 0)

    id: card
    height: tray.isEmpty ? 380 : 560

    Tile {
        objectName: "imgCoverBack"
        anchors.fill: parent
        radius: 56
        lip: 16
        rim: Qt.darker(face, 1.8)

        Picture { objectName: "imgCover"; anchors.fill: parent; cutRadius: 56 }
        Touchable {
            objectName: "btnAvatar"
            x: 44
            y: 44
            width: 288 - card.less
            height: width * 1.06

            Items.AvatarView { objectName: "avatarView"; width: parent.width }
            Rectangle {
                x: parent.width * 0.854 - 30
                y: x
                width: 60
                height: 60
                radius: 30
                visible: card.status !== ""
                color: card.status === "ingame" ? Theme.you : Theme.right
                border { width: 9; color: Theme.night }
            }
        }
        Rectangle {
            x: 34
            y: 262 - card.less
            width: Math.max(92, level.implicitWidth + 40)
            height: 92
            radius: 46
            color: Theme.night
            border { width: 6; color: Theme.chalk }
            PlainText { id: level; objectName: "txtLevel"; anchors.centerIn: parent; font.pixelSize: 40 }
        }
        Rectangle {
            id: namePlate
            x: 368 - card.less
            y: 52
            width: parent.width - x - 44 - card.side
            height: 108
            radius: 44
            color: Theme.night
            PlainText { objectName: "txtName"; x: 24; width: parent.width - 48; height: parent.height; font.pixelSize: 48; smallest: 28 }
        }
        IconButton { id: handle; objectName: "btnInstagram"; x: parent.width - width - 44; y: 50; width: 112; height: 116; face: Theme.sky; icon: "camera" }
        IconButton {
            id: edit
            objectName: "btnEditInstagram"
            x: parent.width - width - 44 - (handle.visible ? 130 : 0)
            y: 50
            width: 112
            height: 116
            face: Theme.sky
            icon: "camera"
            visible: false

            Rectangle {
                x: parent.width - 38
                y: -18
                width: 56
                height: 56
                radius: 28
                color: Theme.you
                border { width: 5; color: Theme.night }
                Icon { anchors.centerIn: parent; width: 32; name: card.hasInstagram ? "edit" : "plus"; tint: Theme.ink }
            }
        }
        LeaguePlate { objectName: "goLeagueContainer"; x: namePlate.x; y: 188; width: trophies.x - x - 20 }
        Rectangle {
            id: trophies
            x: parent.width - width - 44
            y: 188
            width: 228 - card.less
            height: 124
            radius: 40
            color: Theme.night
            Icon { x: 18; y: 30; width: 64; name: "trophy" }
            PlainText { objectName: "txtTrophy"; x: 88; width: parent.width - x - 10; height: parent.height; font.pixelSize: 46; smallest: 32; color: Theme.you }
        }
        Items.CategoryTray { id: tray; x: 30; y: 384; width: parent.width - 60; height: 128 }
    }
}
