import QtQuick
import Brainwisp
import "." as Items

LeaderBoardItemLayout {
    component Amount: Rectangle {
        property alias label: label

        id: amount
        anchors.verticalCenter: parent.verticalCenter
        height: 64
        radius: 32
        color: Theme.night

        Row {
            anchors.centerIn: parent
            spacing: 8
            Icon { anchors.verticalCenter: parent.verticalCenter; width: 48; name: "trophy" }
            PlainText { id: label; width: Math.min(implicitWidth, amount.width - 88); height: 64; font.pixelSize: 42; smallest: 28 }
        }
    }
    property bool isMine: false
    property real raised: 0                     // 1: the row is higher than the others, and the avatar sticks out of it

    id: row
    width: 1000
    height: 148

    Touchable {
        id: button
        objectName: "btnProfile"
        anchors { fill: parent; topMargin: -12 * row.raised; bottomMargin: -12 * row.raised }

        Tile {
            anchors.fill: parent
            face: row.isMine ? Theme.you : Theme.felt
            lip: 8
            sunk: button.dip

            Rectangle {
                objectName: "imgBandBg"
                x: 10
                y: 10
                width: 104
                height: parent.height - 20
                radius: 28

                PlainText { objectName: "txtRank"; x: 6; width: parent.width - 12; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 50; smallest: 32 }
            }
            Items.AvatarView { objectName: "avatar"; x: 134 - 14 * row.raised; y: 12 - 24 * row.raised; width: 108 + 36 * row.raised }
            PlainText {
                objectName: "txtUsername"
                x: 266 + 14 * row.raised
                width: (gain.visible ? gain.x : trophies.x) - x - 20
                height: parent.height
                smallest: 32
                color: row.isMine ? Theme.ink : Theme.chalk
            }
            Amount { id: gain; objectName: "mCoinContainer"; x: parent.width - 332; width: 190; label.objectName: "txtCoinsCount" }
            Amount { id: trophies; objectName: "mTrophyContainer"; x: parent.width - 262; width: 240; label.objectName: "txtTrophyCount" }
            GiftBox { objectName: "imgBox"; x: parent.width - 126; anchors.verticalCenter: parent.verticalCenter }
        }
    }
}
