import QtQuick
import Brainwisp
import "." as Items

LeaderboardMiniProfileLayout {
    property color medal: Theme.you
    property int figure: 190
    property bool isMine: false

    id: card
    width: 316

    Touchable {
        id: button
        objectName: "btnProfile"
        anchors.fill: parent

        Tile {
            objectName: "imgCoverBack"
            anchors.fill: parent
            radius: 48
            lip: 14
            sunk: button.dip

            Picture { objectName: "imgCover"; anchors.fill: parent; cutRadius: 48 }
            Rectangle {
                anchors.fill: parent
                visible: card.isMine
                radius: 48
                color: "transparent"
                border { width: 10; color: Theme.you }
            }
            Items.AvatarView { objectName: "avatar"; x: (parent.width - width) / 2; y: 30; width: card.figure }
            Rectangle {
                x: 20
                y: 20
                width: 84
                height: 84
                radius: 42
                color: card.medal
                border { width: 6; color: Theme.night }
                PlainText { objectName: "txtLevel"; anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; color: Theme.ink }
            }
            Rectangle {
                id: plate
                x: 14
                y: card.figure + 46
                width: parent.width - 28
                height: 150
                radius: 36
                color: Theme.night

                PlainText { objectName: "txtNickname"; x: 14; y: 10; width: parent.width - 28; height: 62; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 38; smallest: 30 }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 74
                    spacing: 10

                    Icon { y: 4; width: 54; name: "trophy" }
                    PlainText { objectName: "txtCurrencyCount"; width: Math.min(implicitWidth, plate.width - 92); height: 62; font.pixelSize: 46; smallest: 30; color: Theme.you }
                }
            }
            GiftBox { objectName: "imgBox"; x: (parent.width - width) / 2; y: (plate.y + plate.height + parent.height - height) / 2; width: 120; height: 124 }
        }
    }
}
