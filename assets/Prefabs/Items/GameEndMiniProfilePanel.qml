import QtQuick
import Brainwisp
import "." as Items

GameEndMiniProfilePanel {
    component Plate: Rectangle {
        y: 124
        width: Math.min(210, (row.width - 544) / 2)     // leaves room for the duel button
        height: 120
        radius: 34
        color: Theme.night
    }
    property bool isMine: false

    id: row
    height: 292

    Touchable {
        id: button
        objectName: "btnLayout"
        anchors.fill: parent

        Tile {
            objectName: "imgCoverBack"
            anchors.fill: parent
            radius: 48
            lip: 14
            sunk: button.dip
            face: Theme.violet
            rim: Theme.rim(row.isMine ? Theme.you : face)

            Picture { objectName: "imgCover"; anchors.fill: parent; cutRadius: 48 }
            Rectangle {
                anchors.fill: parent
                visible: row.isMine
                radius: 48
                color: "transparent"
                border { width: 10; color: Theme.you }
            }
            Items.AvatarView { objectName: "avatar"; x: 32; y: 34; width: 196 }
            Rectangle {
                x: 22
                y: 22
                width: 78
                height: 78
                radius: 39
                color: row.isMine ? Theme.you : Theme.night
                border { width: 6; color: row.isMine ? Theme.night : Theme.chalk }
                PlainText { objectName: "txtRank"; anchors.centerIn: parent; font.pixelSize: 40; color: row.isMine ? Theme.ink : Theme.chalk }
            }
            Rectangle {
                x: 252
                y: 30
                width: parent.width - x - 34
                height: 76
                radius: 30
                color: Theme.night
                PlainText { objectName: "txtNickname"; x: 28; width: parent.width - 56; height: parent.height; font.pixelSize: 44; smallest: 34; color: row.isMine ? Theme.you : Theme.chalk }
            }
            Plate {
                id: points
                x: 252
                PlainText { objectName: "txtScore"; y: 10; width: parent.width; height: 60; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 52 }
                PlainText {
                    y: 66
                    width: parent.width
                    height: 44
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: 36
                    color: Theme.ice
                    LocalizedText { type: "GAME_END_SCORE" }
                }
            }
            Plate {
                x: points.x + points.width + 16
                Row {
                    anchors.centerIn: parent
                    spacing: 10
                    Icon { objectName: "imgTrophy"; anchors.verticalCenter: parent.verticalCenter; width: 56 }
                    PlainText { objectName: "txtTrophy"; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 44 }
                }
            }
            TileButton {
                objectName: "btnSendDuel"
                x: parent.width - width - 34
                y: 124
                width: 226
                height: 120
                face: Theme.violet
                icon: "versus"
                LocalizedText { type: "FRIENDS_PANEL_FRIEND_ITEM_DUEL" }
            }
            SentMark { objectName: "lblDuelSent"; x: parent.width - width - 34; y: 124 }
        }
    }
}
